using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Shell;
using Game.Ui;

namespace Game.Menu;

/// <summary>Where a request's stream becomes a step of an asynchronous flow of the menu.</summary>
public static class MenuRequests
{
    /// <summary>Awaits the reply under the busy overlay. A refused or lost request is logged and gives null.</summary>
    public static async Task<T?> WhileBusy<T>(this IObservable<T?> request, bool withTimer = false) where T : class
    {
        try
        {
            return await request.AsProcessView(SceneType.Menu, withTimer: withTimer).DefaultIfEmpty().ToTask();
        }
        catch (HttpException e)
        {
            Serilog.Log.Warning(Logger.Events.Exception, e);
            return null;
        }
    }

    /// <summary>Awaits work that sends requests. When one is refused or lost, that is logged and gives false.</summary>
    public static async Task<bool> Succeeds(this Task work)
    {
        try
        {
            await work;
            return true;
        }
        catch (HttpException e)
        {
            Serilog.Log.Warning(Logger.Events.Exception, e);
            return false;
        }
    }
}
