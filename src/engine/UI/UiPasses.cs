namespace Toybox;

/// <summary>
/// Iterates over the passes for a user interface, one for each <see cref="UiOrder"/> in use, from the lowest to the highest. In each pass,
/// <see cref="Schedule"/> must be called for the sorting order of every element.
/// </summary>
struct UiPasses()
{
    int? next = UiOrder.MinOrder;

    /// <summary>Sorting order of the current pass.</summary>
    public int Order { get; private set; }

    /// <summary>Begins the next pass. Returns false after the last one.</summary>
    public bool TryBegin()
    {
        if (next is not { } order) return false;
        Order = order;
        next = null;
        return true;
    }

    /// <summary>Schedules a pass for a sorting order. Has no effect for the current or an earlier pass.</summary>
    public void Schedule(int order)
    {
        bool isLater = order > Order;
        if (isLater && (next is null || order < next)) next = order;
    }
}
