using System.Collections.Concurrent;
using System.Reflection;

namespace GameEngine;

/// <summary>Sets a component type's update group. Lower groups update first; the default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    public int Order => order;
}

/// <summary>Caches which hooks a component type overrides, so that empty ones are never called.</summary>
sealed class ComponentHooks
{
    static readonly ConcurrentDictionary<Type, ComponentHooks> known = new();

    public bool Update { get; }
    public bool LateUpdate { get; }
    public int Order { get; }

    ComponentHooks(Type type)
    {
        Update = Has(type, "Update");
        LateUpdate = Has(type, "LateUpdate");
        Order = type.GetCustomAttribute<UpdateOrderAttribute>(inherit: true)?.Order ?? 0;
    }

    public static ComponentHooks Of(Type type) => known.GetOrAdd(type, static t => new(t));

    static bool Has(Type type, string hook)
    {
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            var own = t.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly,
                []);
            if (own != null) return true;
        }
        return false;
    }
}
