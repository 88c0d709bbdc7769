namespace Toybox;

/// <summary>
/// Overrides the sorting order of an element and its descendants. Elements with a higher order are drawn on top and receive touches first,
/// regardless of the hierarchy. The default order is 0. Masks and groups of ancestors still apply.
/// </summary>
public sealed class UiOrder : Component
{
    static readonly List<UiOrder> all = [];

    internal override bool ReceivesUpdates => false;

    public int SortingOrder { get; set; }

    /// <summary>Lowest sorting order in use. Each user interface is drawn in one pass per order, starting with this one.</summary>
    internal static int MinOrder
    {
        get
        {
            int lowest = 0;
            foreach (var item in all) lowest = Math.Min(lowest, item.SortingOrder);
            return lowest;
        }
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
