namespace Mobbi.FamilyCamping;

/// <summary>
/// Base class for luggage that the player can drag and tap after unpacking it from the van. Derived classes return it to its place after a
/// drag.
/// </summary>
public abstract class DraggableRoofLoad : RoofLoad, ISnappable
{
    protected const float GlideTime = .25f;

    /// <summary>Minimum height of the object during a drag, in units.</summary>
    public float floorLevel;

    public BaseSnapHole SnapHole { get; set; } = null!;

    protected DraggableItem draggable = null!;
    protected bool isTappable;
    protected bool isDragged;

    Transform ISnappable.transform => Transform;

    public virtual void HandleDragBegin(PointerEvent pointer) => isDragged = true;

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);

    public virtual void HandleDragEnd(PointerEvent pointer) => isDragged = false;

    public abstract void HandleTap(PointerEvent? pointer);

    public void AttachToSnapPeg(BaseSnapPeg peg)
    {
        if (!peg.IsAvailableAndUnoccupied) return;
        peg.Attach(this);
        peg.AnimalDragAttached(this);
        Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
    }

    /// <summary>Called when the unpacked object has landed beside the van, and the player can tap and drag it.</summary>
    protected abstract void HandleUnpacked();

    // Called when the object has landed beside the van: makes it hop twice, and then lets the player touch it.
    protected override void HandleLanded() =>
        Transform.JumpLocalTo(Transform.LocalPosition, height: .2f, seconds: .1f, count: 2).WhenDone(() =>
    {
        isTappable = true;
        draggable.CanDrag = true;
        HandleUnpacked();
    });

    protected override void OnCreated()
    {
        base.OnCreated();
        draggable = this.Require<DraggableItem>();
        draggable.CanDrag = false;
        draggable.onDragBegin += HandleDragBegin;
        draggable.onDragUpdate += HandleDragUpdate;
        draggable.onDragEnd += HandleDragEnd;
        draggable.onTap += HandleTap;
    }
}
