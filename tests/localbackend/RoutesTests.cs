using System.Reflection;
using System.Runtime.CompilerServices;
using Game.Backend;
using Game.Shop;
using Game.Social;

namespace Tests.LocalBackend;

public class RoutesTests : BackendFixture
{
    /// <summary>Two requests that no flow sends, and one that repeats another's whole path.</summary>
    static readonly Type[] withoutRoute = [typeof(GetMatchRequest), typeof(GetHivesRequest), typeof(PostPendingPurchaseRequest)];

    /// <summary>What the client's placeholders stand for, where the backend has a route for each word.</summary>
    static readonly string[] choices = ["{type}", "{key}", "{boostType}"];

    [Fact]
    public void Every_request_has_a_route_and_every_route_a_request()
    {
        List<string> requests =
        [
            .. typeof(BaseHttpRequest).Assembly.GetTypes()
                .Where(type => type.IsDefined(typeof(PathAttribute)) && !withoutRoute.Contains(type))
                .Select(type => $"{VerbOf(type)} /{type.GetCustomAttribute<PathAttribute>()!.Pattern.Trim('/')}"),
            "GET /player", // one's own record is asked for with an empty id
            "GET /ip", // its address is a setting
        ];
        var routes = Server.Calls.Routes.ToList();

        Assert.DoesNotContain(requests, request => !routes.Any(route => Serves(route, request)));
        Assert.DoesNotContain(routes, route => !requests.Any(request => Serves(route, request)));
    }

    static bool Serves(string route, string request)
    {
        var (served, asked) = (route.Split('/'), request.Split('/'));
        return served.Length == asked.Length
            && served.Zip(asked).All(pair => pair.First == pair.Second || choices.Contains(pair.Second)
                || (pair.First.StartsWith('{') && pair.Second.StartsWith('{')));
    }

    /// <summary>Only the social requests get their verb in the constructor, and those take nothing but texts.</summary>
    static string VerbOf(Type type)
    {
        var request = type.IsSubclassOf(typeof(SocialRequest))
            ? Activator.CreateInstance(type, [.. type.GetConstructors()[0].GetParameters().Select(_ => "")])!
            : RuntimeHelpers.GetUninitializedObject(type);
        return ((BaseHttpRequest)request).Method;
    }
}
