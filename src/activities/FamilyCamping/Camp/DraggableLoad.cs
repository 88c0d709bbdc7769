namespace Mobbi.FamilyCamping;

/// <summary>An unpacked thing that may be carried about, and glides back to its place.</summary>
public abstract class DraggableLoad : VanLoad, ISnappable
{
    protected const float GlideTime = .25f;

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

    /// <summary>It has landed and hopped, and may be played with.</summary>
    protected abstract void HandleReady();

    protected override void HandleLanded() => Transform.JumpLocalTo(Transform.LocalPosition, .2f, .1f, count: 2).WhenDone(() =>
    {
        isTappable = true;
        draggable.CanDrag = true;
        HandleReady();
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
