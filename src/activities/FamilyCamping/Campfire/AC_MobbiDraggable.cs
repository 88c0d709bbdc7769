namespace Mobbi.FamilyCamping;

/// <summary>
/// Carries a figure by the fire: off its peg as soon as a drag begins, and onto the peg that it is kept when the drag ends.
/// </summary>
public sealed class AC_MobbiDraggable : DraggableItem
{
    public AC_SnapPeg? SnappedPeg => (snapHole as AC_SnapHole)?.SnappedPeg;

    protected override void HandleDragBegin(PointerEvent data)
    {
        if (SnappedPeg is { } peg) HandleRemovedFromPeg(peg);
        base.HandleDragBegin(data);
    }

    protected override void HandleDragEnd(PointerEvent data)
    {
        // Let go just short of a peg, the figure would block it without being on it.
        if (SnappedPeg is { IsReserved: true } peg) HandleAttachedToPeg(peg);
        base.HandleDragEnd(data);
    }
}
