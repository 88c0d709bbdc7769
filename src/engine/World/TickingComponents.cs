namespace Toybox;

/// <summary>
/// Enabled components that receive updates, sorted by execution order. Components can be added and removed during iteration.
/// </summary>
sealed class TickingComponents
{
    // Components that were added in this frame are not sorted yet. Removed components leave null entries.
    readonly List<(Component? Component, Hooks Hooks)> entries = [];

    // Number of entries at the start of the list that are sorted and not null.
    int sortedCount;

    public void Add(Component component)
    {
        component.UpdateIndex = entries.Count;
        entries.Add((component, component.Hooks));
    }

    public void Remove(Component component)
    {
        entries[component.UpdateIndex] = default;
        sortedCount = Math.Min(sortedCount, component.UpdateIndex);
    }

    public void Clear()
    {
        entries.Clear();
        sortedCount = 0;
    }

    /// <inheritdoc cref="Updates.ForEach"/>
    public void ForEach(Action<Component> act, Hooks needed)
    {
        int count = entries.Count;
        for (int i = 0; i < count; i++)
        {
            if (entries[i] is not ({ } component, var hooks) || (hooks & needed) != needed) continue;
            using var scope = Scenes.Within(component.Object.Scene);
            try { act(component); }
            catch (Exception error) { Log.Exception(error, component); }
        }
    }

    /// <summary>Removes null entries from the list and moves new components to their place in the execution order.</summary>
    public void RemoveGapsAndSort()
    {
        int keptCount = sortedCount;
        for (int i = keptCount; i < entries.Count; i++)
        {
            if (entries[i] is not ({ } component, var hooks)) continue;
            InsertInOrder(component, hooks, keptCount);
            keptCount++;
        }
        entries.RemoveRange(keptCount, entries.Count - keptCount);
        sortedCount = keptCount;
    }

    // Inserts a component into the sorted first part of the list, which has the given length.
    void InsertInOrder(Component component, Hooks hooks, int sortedLength)
    {
        int index = sortedLength;
        int order = component.ExecutionOrder;
        while (index > 0 && entries[index - 1].Component!.ExecutionOrder > order)
        {
            entries[index] = entries[index - 1];
            entries[index].Component!.UpdateIndex = index;
            index--;
        }
        entries[index] = (component, hooks);
        component.UpdateIndex = index;
    }
}
