/*
 * Queues components and destroyed objects in static lists and handles them when a Run method or
 * RemoveGone is called. KeepUpdated enters a component in one UpdateList for each update hook it
 * has. Both lists drop it by themselves once it stops running, so there is no call to take it out.
 */
namespace GameEngine;

/// <summary>Runs the hooks of all active components, and removes destroyed objects at the end of the frame.</summary>
static class SceneObjects
{
    static List<Component> toStart = [];
    static List<Component> starting = [];
    static readonly UpdateList updates = new();
    static readonly UpdateList lateUpdates = new();
    static readonly List<SceneObject> gone = [];

    public static void StartLater(Component component) => toStart.Add(component);

    public static void KeepUpdated(Component component)
    {
        if (component.Hooks.Update) updates.Add(component);
        if (component.Hooks.LateUpdate) lateUpdates.Add(component);
    }

    public static void RemoveLater(SceneObject o) => gone.Add(o);

    /// <summary>
    /// The lists are swapped first, so a component queued by a Start hook lands in the other list
    /// and starts on the next call.
    /// </summary>
    public static void RunStarted()
    {
        (toStart, starting) = (starting, toStart);
        foreach (var component in starting) component.Start();
        starting.Clear();
    }

    public static void RunUpdates() => updates.Run(static c => c.RunUpdate());

    public static void RunLateUpdates() => lateUpdates.Run(static c => c.RunLateUpdate());

    public static void RemoveGone()
    {
        // Count is read again each round, so objects queued during a removal go in the same pass.
        for (var i = 0; i < gone.Count; i++) gone[i].Remove();
        gone.Clear();
    }

    public static void Clear()
    {
        toStart.Clear();
        updates.Clear();
        lateUpdates.Clear();
        gone.Clear();
    }

    /// <summary>Components sorted by update group, and within a group by the time they were enabled.</summary>
    sealed class UpdateList
    {
        readonly List<Component> all = [];
        readonly List<Component> added = [];
        readonly HashSet<Component> listed = [];

        public void Add(Component component)
        {
            // A component switched off and on again between runs is still listed, so it keeps its
            // place and is not updated twice.
            if (listed.Add(component)) added.Add(component);
        }

        public void Run(Action<Component> update)
        {
            foreach (var component in added)
            {
                // Searching from the end puts equals behind earlier ones: order 0 added to 0, 0, 5
                // goes to index 2.
                var at = all.Count;
                while (at > 0 && all[at - 1].Hooks.Order > component.Hooks.Order) at--;
                all.Insert(at, component);
            }
            added.Clear();

            var kept = 0;
            for (var i = 0; i < all.Count; i++)
            {
                var component = all[i];
                if (component.IsUpdated) update(component);
                // Closes gaps in place; kept never passes i, so no unread entry is overwritten.
                if (component.IsRunning) all[kept++] = component;
                else listed.Remove(component);
            }
            all.RemoveRange(kept, all.Count - kept);
        }

        public void Clear()
        {
            all.Clear();
            added.Clear();
            listed.Clear();
        }
    }
}
