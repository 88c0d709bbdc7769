namespace Mobbi.FamilyCamping;

/// <summary>Makes a character at the campfire draggable. The character leaves its peg as soon as the drag begins.</summary>
public sealed class AC_MobbiDraggable : DraggableItem
{
    /// <summary>Whether dragging is disabled, regardless of <see cref="CanDrag"/>.</summary>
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
