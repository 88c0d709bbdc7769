namespace Toybox;

/// <summary>Update loop: calls the update methods of all enabled components in their execution order.</summary>
static class Updates
{
    // All enabled components, sorted by execution order except for those added in this frame. Removed components leave null entries.
    static readonly List<(Component? Component, Hooks Hooks)> ticking = [];
    static readonly List<Component> starting = [];

    // Number of entries at the start of the list that are sorted and not null.
    static int sortedCount;

    public static void Add(Component component)
    {
        if (!component.ReceivesUpdates) return;
        component.UpdateIndex = ticking.Count;
        ticking.Add((component, component.Hooks));
        if (!component.IsStarted) starting.Add(component);
    }

    public static void Remove(Component component)
    {
        if (!component.ReceivesUpdates) return;
        // Leaves a gap in the list until the next frame, since the list may be in use by a loop.
        ticking[component.UpdateIndex] = default;
        sortedCount = Math.Min(sortedCount, component.UpdateIndex);
    }

    /// <summary>
    /// Calls a method on all enabled components. Components that are added during the loop are included from the next frame on.
    /// </summary>
    /// <param name="needed">Only includes components that override these methods.</param>
    public static void ForEach(Action<Component> act, Hooks needed = Hooks.None)
    {
        int count = ticking.Count;
        for (int i = 0; i < count; i++)
        {
            if (ticking[i] is not ({ } component, var hooks) || (hooks & needed) != needed) continue;
            using var scope = Scenes.Within(component.Object.Scene);
            try { act(component); }
            catch (Exception error) { Log.Exception(error, component); }
        }
    }

    /// <summary>
    /// Calls <c>OnStarted</c> on all components that have been enabled for the first time, including those that are added during these
    /// calls.
    /// </summary>
    public static void StartNewComponents()
    {
        while (starting.Count > 0)
        {
            var added = ComponentLists.Rent();
            added.AddRange(starting);
            starting.Clear();
            SortByOrder(added);
            foreach (var component in added) component.Start();
            ComponentLists.Return(added);
        }
    }

    /// <summary>Removes the null entries from the list, and sorts new components into it.</summary>
    public static void RemoveGapsAndSort()
    {
        int keptCount = sortedCount;
        for (int i = keptCount; i < ticking.Count; i++)
        {
            if (ticking[i] is not ({ } component, var hooks)) continue;
            InsertInOrder(component, hooks, keptCount);
            keptCount++;
        }
        ticking.RemoveRange(keptCount, ticking.Count - keptCount);
        sortedCount = keptCount;
    }

    /// <summary>Sorts components by execution order, lower values first. The sort is stable.</summary>
    public static void SortByOrder(List<Component> components)
    {
        for (int i = 1; i < components.Count; i++)
        {
            if (components[i - 1].ExecutionOrder <= components[i].ExecutionOrder) continue;
            var sorted = components.OrderBy(static component => component.ExecutionOrder).ToArray();
            components.Clear();
            components.AddRange(sorted);
            return;
        }
    }

    public static void Reset()
    {
        ticking.Clear();
        starting.Clear();
        sortedCount = 0;
    }

    // Inserts a component into the sorted first part of the list, which has the given length.
    static void InsertInOrder(Component component, Hooks hooks, int sortedLength)
    {
        int index = sortedLength;
        int order = component.ExecutionOrder;
        while (index > 0 && ticking[index - 1].Component!.ExecutionOrder > order)
        {
            ticking[index] = ticking[index - 1];
            ticking[index].Component!.UpdateIndex = index;
            index--;
        }
        ticking[index] = (component, hooks);
        component.UpdateIndex = index;
    }
}
