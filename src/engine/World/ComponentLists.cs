namespace Toybox;

/// <summary>Object pool of component lists, for loops that would otherwise allocate a new list each time.</summary>
static class ComponentLists
{
    static readonly Stack<List<Component>> pool = new();

    /// <summary>Returns an empty list from the pool. Pass it to <see cref="Return"/> after use.</summary>
    public static List<Component> Rent() => pool.TryPop(out var list) ? list : [];

    public static void Return(List<Component> list)
    {
        list.Clear();
        pool.Push(list);
    }
}
