namespace Mobbi;

/// <summary>
/// Person or animal that is dragged by the <see cref="DraggableItem"/> on the same object, with separate components for its head and face.
/// The character subscribes to the item's events. Any other code that drags the character must call the event handlers itself.
/// </summary>
public class DraggableCharacter : AbstractCharacter
{
    private protected static readonly int isSittingHash = Animator.Hash("isSitting");
    static readonly int sitHash = Animator.Hash("Sit");

    /// <summary><see cref="DraggableItem"/> on the character's object, or null.</summary>
    protected DraggableItem? draggableItem;

    /// <summary>Head component on the character's object, or null.</summary>
    protected AbstractCharacterHead? characterHead;

    VelocityTracker velocityTracker;
    Transform? initialParent;

    protected override void OnCreated()
    {
        base.OnCreated();
        initialParent = Transform.Parent;
        // A character can only be attached to a peg by a snap hole, so one is added if necessary.
        SnapHole ??= this.Get<DraggableItem>()?.snapHole ?? Object.AddChild("Hole").Add<BaseSnapHole>();
    }

    protected override void OnStarted()
    {
        characterHead = this.Get<AbstractCharacterHead>();
        draggableItem = this.Get<DraggableItem>();
        if (draggableItem is { } item) ConnectTo(item);
    }

    void ConnectTo(DraggableItem item)
    {
        item.SnappableItem = this;
        item.snapHole = SnapHole;
        item.OnDragBegin += HandleDragBegin;
        item.OnDragUpdate += HandleDragUpdate;
        item.OnDragEnd += HandleDragEnd;
        item.OnTap += HandleTap;
        item.OnAttachedToPeg += HandleAttachedToPeg;
        item.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    protected override void OnEnabled() => ResumeFall();

    public virtual void HandleDragBegin(PointerEvent pointer)
    {
        CancelAllActions();
        dragGeneration.Cancel();
        isFalling = false;
        velocityTracker = new(Transform.Position);
        snapRotVelocity = 0;
        IsDragged = true;
    }

    public virtual void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        velocityTracker.Update(position);
        // In the first frame after the character has left a peg, it is still attached to the peg.
        bool isFree = Seat is null || draggableItem is { NearestSnapPeg: null };
        if (isFree)
        {
            AnimateFreeDrag(position, velocityTracker.Velocity);
            (position, rotation) = AdvanceFreeDrag(position, rotation);
        }
        ResetNeckRotations();
        Transform.SetPose(position, rotation);
    }

    public virtual void HandleDragEnd(PointerEvent pointer)
    {
        StopDragging();
        if (Seat is { } peg) Transform.CopyPose(peg.Transform);
        else if (isInAir) Drop();
    }

    void StopDragging()
    {
        IsDragged = false;
        CurrentWalkSpeed = 0;
    }

    public virtual void HandleTap(PointerEvent pointer) { }

    public override void SitOn(BaseSnapPeg peg)
    {
        if (!CanSitOn(peg)) return;
        HandleAttachedToPeg(peg);
        Transform.CopyPose(peg.Transform);
    }

    /// <summary>Attaches the character to a peg and parents it to the peg. Its world scale stays the same.</summary>
    public virtual void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        peg.Attach(this);
        Transform.Parent = peg.Transform;
        dragGeneration.Cancel();
        isFalling = false;
        IsInAir = false;
        CurrentWalkSpeed = 0;
        SetSitting(peg.IsSitPegForHuman);
    }

    public override void LeaveSeat()
    {
        if (Seat is { } peg) HandleRemovedFromPeg(peg);
    }

    public virtual void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        peg.Detach(this);
        Transform.Parent = initialParent.AliveOrNull();
        SetSitting(false);
    }

    protected virtual void SetSitting(bool isSitting) => animator?.SetBool(isSittingHash, isSitting);

    /// <summary>Whether the character is standing still or sitting.</summary>
    public override bool IsIdle() => base.IsIdle() || animator.IsInState(sitHash);

    public override void ResetNeckRotations() => characterHead?.ResetNeckRotations();

    protected override void OnDisabled()
    {
        if (!isDragged) return;
        StopDragging();
        isFalling = isInAir;
    }
}
