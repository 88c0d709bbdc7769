namespace Mobbi.FamilyCamping;

/// <summary>Carries a figure by the fire, which is off its peg as soon as a drag begins.</summary>
public sealed class AC_MobbiDraggable : DraggableItem
{
    /// <summary>No finger can drag it, whatever <see cref="CanDrag"/> is set to.</summary>
    public bool DisableDrag { get; set; }

    public override bool CanDrag
    {
        get => base.CanDrag && !DisableDrag;
        set => base.CanDrag = value;
    }

    public AC_SnapPeg? SnappedPeg => (snapHole as AC_SnapHole)?.SnappedPeg;

    protected override void HandleDragBegin(PointerEvent data)
    {
        if (SnappedPeg is { } peg) HandleRemovedFromPeg(peg);
        base.HandleDragBegin(data);
    }
}
