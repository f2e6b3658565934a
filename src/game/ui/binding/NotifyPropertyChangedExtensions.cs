/*
 * Turns a model's PropertyChanged event, which names the changed property as a string, into a
 * typed stream for one property. The name comes from a lambda, so the compiler checks it.
 */
using System.Linq.Expressions;
using System.Reactive.Linq;
using System.Reflection;
using Game.Backend;

namespace Game.Ui;

public static class NotifyPropertyChangedExtensions
{
    /// <summary>A value at each change of one property: none at first, and never an end.</summary>
    public static IObservable<TValue> OnPropertyChanges<TData, TProperty, TValue>(this TData source,
        Expression<Func<TData, TProperty>> property, Func<TData, TValue> selector) where TData : BaseNotifyPropertyChanged =>
        Observable.Create<TValue>(watcher =>
        {
            var name = GetPropertyInfo(property).Name;
            void Tell(BaseNotifyPropertyChanged sender, string changed)
            {
                // The selector reads the whole model after the change, so its value may combine
                // several properties.
                if (changed == name) watcher.OnNext(selector(source));
            }
            source.PropertyChanged += Tell;
            return () => source.PropertyChanged -= Tell;
        });

    internal static PropertyInfo GetPropertyInfo<TData, TProperty>(Expression<Func<TData, TProperty>> property)
    {
        ArgumentNullException.ThrowIfNull(property);
        // A body such as m => m.Count passes; m => m.Count + 1 or a field throws.
        return (property.Body as MemberExpression)?.Member as PropertyInfo
            ?? throw new ArgumentException("Expression is not a property", nameof(property));
    }
}
