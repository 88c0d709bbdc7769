namespace Toybox;

/// <summary>
/// Takes its rectangle and all below it out of the order of the hierarchy: within their root, higher orders are drawn on top and touched
/// first. All others have 0. Masks and groups above it still count.
/// </summary>
public sealed class UiOrder : Component
{
    static readonly List<UiOrder> all = [];

    internal override bool ReceivesUpdates => false;

    public int SortingOrder { get; set; }

    /// <summary>No order is lower: here the rounds through a root begin, one for each order in it.</summary>
    internal static int MinOrder
    {
        get
        {
            int lowest = 0;
            foreach (var item in all) lowest = Math.Min(lowest, item.SortingOrder);
            return lowest;
        }
    }

    /// <summary>Whether a round is the one for an order. The lowest of the later ones is noted as the next.</summary>
    internal static bool IsDue(int order, int round, ref int? next)
    {
        if (order > round && !(next < order)) next = order;
        return order == round;
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
