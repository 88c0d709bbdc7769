namespace Toybox;

/// <summary>Object pool for temporary component lists, which avoids an allocation per loop. Also sorts components.</summary>
static class ComponentLists
{
    static readonly Stack<List<Component>> pool = new();

    /// <summary>Rents an empty list from the pool. Pass it to <see cref="Return"/> after use.</summary>
    public static List<Component> Rent() => pool.TryPop(out var list) ? list : [];

    public static void Return(List<Component> list)
    {
        list.Clear();
        pool.Push(list);
    }

    /// <summary>Sorts components by execution order, lowest first. The sort is stable.</summary>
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
}
