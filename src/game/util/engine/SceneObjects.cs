/*
 * Both pairs of overloads end in Set, and components are first turned into their objects by
 * ObjectOf.
 */
namespace Game.Util;

/// <summary>Switches several objects at once. Missing ones are passed over.</summary>
public static class SceneObjects
{
    public static void Active(params IEnumerable<SceneObject?> objects) => Set(objects, true);
    public static void Active(params IEnumerable<Component?> components) => Set(components.Select(ObjectOf), true);
    public static void NotActive(params IEnumerable<SceneObject?> objects) => Set(objects, false);
    public static void NotActive(params IEnumerable<Component?> components) => Set(components.Select(ObjectOf), false);

    /// <summary>
    /// Object is read only after the check; a failed check gives null, which Set then skips.
    /// </summary>
    static SceneObject? ObjectOf(Component? component) => component.Exists() ? component.Object : null;

    static void Set(IEnumerable<SceneObject?> objects, bool active)
    {
        // Component sequences are mapped lazily, so a component is checked only when its turn
        // comes, after earlier objects were switched.
        foreach (var o in objects)
            if (o.Exists()) o.Active = active;
    }
}
