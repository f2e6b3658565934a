using System.Linq.Expressions;
using Game.Backend;

namespace Game.Ui;

/// <summary>The base of views that bind to a model's properties.</summary>
public abstract class BaseDataReflectorBehaviour<TData> : Component where TData : BaseNotifyPropertyChanged
{
    public abstract TData Player { get; }

    /// <summary>
    /// Calls the action now, and after each change for as long as this view lives. An exception in it is logged: it must not
    /// abort the model's update halfway.
    /// </summary>
    protected void Init<TProperty, TValue>(Expression<Func<TData, TProperty>> property, Func<TData, TValue> selector, Action<TValue> action)
    {
        void Show(TData model)
        {
            try { action(selector(model)); }
            catch (Exception e) { EngineConsole.Error($"{GetType().Name} failed to show {property.Body}", e); }
        }
        Show(Player);
        Player.OnPropertyChanges(property, static model => model).Subscribe(Show).EndWith(this);
    }
}

/// <summary>The base of views that bind to a single property.</summary>
public abstract class BasePropertyReflectorBehaviour<TData, TProperty>
    : BaseDataReflectorBehaviour<TData> where TData : BaseNotifyPropertyChanged
{
    public abstract void UpdatedPropertyValue(TProperty value);

    protected void Bind<TNamed>(Expression<Func<TData, TNamed>> property, Func<TData, TProperty> selector) =>
        Init(property, selector, UpdatedPropertyValue);
}
