namespace Toybox;

/// <summary>Update loop: calls the update methods of all enabled components in their execution order.</summary>
static class Updates
{
    static readonly TickingComponents ticking = new();
    static readonly List<Component> starting = [];

    public static void Add(Component component)
    {
        if (!component.ReceivesUpdates) return;
        ticking.Add(component);
        if (!component.IsStarted) starting.Add(component);
    }

    public static void Remove(Component component)
    {
        if (component.ReceivesUpdates) ticking.Remove(component);
    }

    /// <summary>Calls a method on all enabled components. Components that are added in the process are skipped.</summary>
    /// <param name="needed">Only includes components that override these callbacks.</param>
    public static void ForEach(Action<Component> act, Hooks needed = Hooks.None) => ticking.ForEach(act, needed);

    /// <summary>
    /// Calls <c>OnStarted</c> on all components that have been enabled for the first time, including any that are added in the process.
    /// </summary>
    public static void StartNewComponents()
    {
        while (starting.Count > 0)
        {
            var added = ComponentLists.Rent();
            added.AddRange(starting);
            starting.Clear();
            ComponentLists.SortByOrder(added);
            foreach (var component in added) component.Start();
            ComponentLists.Return(added);
        }
    }

    /// <inheritdoc cref="TickingComponents.RemoveGapsAndSort"/>
    public static void RemoveGapsAndSort() => ticking.RemoveGapsAndSort();

    public static void Reset()
    {
        ticking.Clear();
        starting.Clear();
    }
}
