namespace Mobbi.MarketFair;

/// <summary>
/// Slice of a vegetable. The player puts it onto a trailer or onto another slice there. Slices on top of it move with it.
/// </summary>
public sealed class Bricks_STAT : BaseProp
{
    /// <summary>Time in which the slice falls from the sky, in seconds.</summary>
    const float FallTime = 1;

    const float Weight = 50;

    public Vegetable_STAT veggieParent = null!;

    /// <summary>Place on the slice below to which this slice belongs. Null for the lowest slice.</summary>
    public AttachPoint? parentAttachPoint;

    /// <summary>Slice below this one in the finished vegetable. Null for the lowest slice.</summary>
    public Bricks_STAT? parentBrick;

    public AttachPoint topAttachPoint = null!;

    public Renderer visibilityRenderer = null!;

    public bool isFaceBrick;

    Vector3 startPos;
    Quaternion startRot;
    PhysicsBody body = null!;
    Collider touchArea = null!;
    Coroutine? falling;

    public bool IsBaseBrick => parentBrick is null;

    /// <summary>Whether the slice falls from the sky again when it has left the reachable area.</summary>
    public bool CheckVisibility { get; set; }

    /// <summary>Whether the slice is on a trailer, directly or on top of others.</summary>
    public bool IsLoaded => IsAttached && Game is { } game && Transform.IsDescendantOf(game.tractor.Transform);

    /// <summary>Whether the slice is jumping to a place after a tap.</summary>
    public bool IsHopping { get; private set; }

    // Null while the scene is being destroyed.
    static SceneController_STAT? Game => SceneController_STAT.Instance;

    /// <summary>Whether the slice is within the view and the reachable area.</summary>
    bool IsInPlay
    {
        get
        {
            // A tilted slice can have its origin inside the view and the rest outside, so its centre counts.
            var centre = touchArea.Bounds.Centre;
            bool isInReach = centre.Z > veggieParent.lowerZLimit && centre.Z < veggieParent.upperZLimit;
            var camera = Camera.For(this);
            return visibilityRenderer.IsVisible && isInReach
                && centre.X > camera.LeftEdge(centre).X && centre.X < camera.RightEdge(centre).X;
        }
    }

    /// <summary>Detaches the slice and drops it from above the view.</summary>
    public void FallFromSky()
    {
        CheckVisibility = false;
        Detach();
        SetLoose(false);
        var start = veggieParent.OffscreenPosition;
        Transform.SetPose(start, startRot);
        float ground = veggieParent.targetPos.Position.Y;
        Over(ref falling, FallTime, SetFallProgress, onComplete: Land);

        void SetFallProgress(float t) => Transform.Position = start with { Y = float.Lerp(start.Y, ground, t * t) };
    }

    void Land()
    {
        Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
        SetLoose(true);
        CheckVisibility = true;
    }

    /// <summary>Separates the slice from its vegetable, which falls apart.</summary>
    /// <param name="push">Horizontal velocity, in units per second.</param>
    public void DetachFromParent(float push)
    {
        Transform.Parent = null;
        SetLoose(true);
        body.Velocity = new(push, 1.5f, 0);
        CheckVisibility = true;
        IsTouchable = true;
    }

    /// <summary>Returns the slice to its initial place in the vegetable.</summary>
    public void AttachToParent()
    {
        // Cancelling a drag can make the slice fall, so the following lines stop that.
        CancelDrag();
        falling?.Stop();
        IsHopping = false;
        CheckVisibility = false;
        Tweening.Kill(Transform);
        Detach();
        SetLoose(false);
        Transform.Parent = veggieParent.Transform;
        Transform.LocalPosition = startPos;
        Transform.LocalRotation = startRot;
        // The player cannot take a slice out of a falling vegetable.
        IsTouchable = false;
    }

    /// <summary>Wobbles with a sound as a hint.</summary>
    public void Wobble()
    {
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(new(0, 0, 5), 1);
        Transform.Wobble();
    }

    /// <summary>Makes the slice hop where it is, because its place is not available.</summary>
    public void PunchPosition() => Transform.Punch(new(0, .3f, 0), 1, 5, 0);

    /// <summary>Makes the slice jump to a place and reserves the place. The player can catch the slice on the way.</summary>
    public void HopTo(AttachPoint attachPoint, float height, float seconds)
    {
        falling?.Stop();
        SetLoose(false);
        IsHopping = this.TryHopToAttachPoint(attachPoint, height, seconds, () =>
        {
            IsHopping = false;
            // The trailer may have left meanwhile.
            if (!IsLoaded) FallApart();
        });
        if (!IsHopping) SetLoose(true);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        SetLoose(false);
        base.HandleAttachedToPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
        Game?.CheckCompletion();
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
        Game?.CheckCompletion();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        startPos = Transform.LocalPosition;
        startRot = Transform.LocalRotation;
        body = Object.GetOrAdd<PhysicsBody>();
        touchArea = this.Require<Collider>();
        body.Mass = Weight;
        body.FrozenAxes = Axes.Depth;
        SetLoose(false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isLoose = !IsAttached && !IsDragging && !IsHopping;
        if (CheckVisibility && isLoose && Game is { IsActiveScene: true } && !IsInPlay) FallFromSky();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        falling?.Stop();
        IsHopping = false;
        SetLoose(false);
        // The slice may lie on its side. It is turned upright around its centre, so that it stays under the pointer.
        var centre = Transform.PointToWorld(touchArea.Centre);
        Transform.Rotation = DragRotation;
        Transform.Position += centre - Transform.PointToWorld(touchArea.Centre);
        attachPoints = Game!.PlacesFor(this);
        base.HandleDragBegin(eventData);
        if (isFaceBrick) veggieParent.vegExpression.SetExpression(VeggieExpression.Surprised);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsLoaded) FallApart();
        if (isFaceBrick) veggieParent.vegExpression.SetExpression(VeggieExpression.SmilingX);
        Game?.CheckCompletion();
    }

    // Drops the slice and those on top of it separately, because loose slices cannot carry others.
    void FallApart()
    {
        Detach();
        var sliceAbove = topAttachPoint.Attached as Bricks_STAT;
        sliceAbove?.Detach();
        // Loose slices lie in a row in front of the trailers, where all are visible.
        Transform.Position = Transform.Position with { Z = veggieParent.Transform.Position.Z };
        SetLoose(true);
        CheckVisibility = true;
        // If the player is dragging the slice above, it falls when it is released.
        if (sliceAbove is { IsDragging: false }) sliceAbove.FallApart();
    }

    /// <summary>Sets whether the slice falls and collides with others.</summary>
    void SetLoose(bool isLoose)
    {
        body.IsDynamic = isLoose;
        body.UsesGravity = isLoose;
        touchArea.IsTrigger = !isLoose;
    }
}
