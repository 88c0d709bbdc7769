namespace Mobbi.MarketFair;

/// <summary>Slice of a vegetable, which the player stacks on a trailer. Carries along any slices on top of it.</summary>
public sealed class Bricks_STAT : BaseProp
{
    public Vegetable_STAT veggieParent = null!;

    /// <summary>Correct attach point for this slice, on top of the slice below it in the vegetable. Null for the bottom slice.</summary>
    public AttachPoint? parentAttachPoint;

    /// <summary>Slice below this one in the vegetable. Null for the bottom slice.</summary>
    public Bricks_STAT? parentBrick;

    public AttachPoint topAttachPoint = null!;

    public Renderer visibilityRenderer = null!;

    public bool isFaceBrick;

    readonly VerticalFall fall;
    Vector3 startPos;
    Quaternion startRot;
    SliceBody body = null!;

    public Bricks_STAT() => fall = new(this);

    public bool IsBaseBrick => parentBrick is null;

    /// <summary>Whether the slice drops from the sky again after it has left the player's reach.</summary>
    public bool CheckVisibility { get; set; }

    /// <summary>Whether the slice is on a trailer, either directly or on top of another slice.</summary>
    public bool IsLoaded => IsAttached && Controller is { } controller && Transform.IsDescendantOf(controller.tractor.Transform);

    /// <summary>Whether the slice is jumping to a trailer or onto another slice after a tap.</summary>
    public bool IsHopping { get; private set; }

    // Controller of the tractor sub-scene. Null while the scene is being destroyed.
    static SceneController_STAT? Controller => SceneController_STAT.Instance;

    /// <summary>Detaches the slice and drops it from above the screen.</summary>
    public void FallFromSky()
    {
        CheckVisibility = false;
        Detach();
        body.SetPhysicsEnabled(false);
        var start = veggieParent.OffscreenPosition;
        Transform.SetPose(start, startRot);
        fall.Start(start, ground: veggieParent.targetPos.Position.Y, Land);
    }

    /// <summary>Breaks the slice off its vegetable.</summary>
    /// <param name="push">Horizontal velocity, in units per second.</param>
    public void DetachFromParent(float push)
    {
        Transform.Parent = null;
        MoveFreely();
        body.Push(new(push, 1.5f, 0));
        IsTouchable = true;
    }

    /// <summary>Puts the slice back in its original place in the vegetable.</summary>
    public void AttachToParent()
    {
        // Cancelling a drag can make the slice fall, which the following lines undo.
        CancelDrag();
        fall.Stop();
        IsHopping = false;
        CheckVisibility = false;
        Tweening.Kill(Transform);
        Detach();
        body.SetPhysicsEnabled(false);
        Transform.Parent = veggieParent.Transform;
        Transform.LocalPosition = startPos;
        Transform.LocalRotation = startRot;
        // Prevent the player from taking a slice out of a falling vegetable.
        IsTouchable = false;
    }

    /// <summary>Wobbles the slice and plays a sound to prompt the player.</summary>
    public void Wobble()
    {
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(new(0, 0, 5), seconds: 1);
        Transform.Wobble();
    }

    /// <summary>Makes the slice hop on the spot. Called after a tap if the slice has nowhere to jump to.</summary>
    public void PunchPosition() => Transform.PunchPosition(new(0, .3f, 0), seconds: 1, vibrato: 5, elasticity: 0);

    /// <summary>
    /// Makes the slice jump to an attach point, which is reserved in the meantime. The player can catch the slice in mid-air.
    /// </summary>
    /// <param name="height">Height of the jump, in units.</param>
    public void HopTo(AttachPoint attachPoint, float height, float seconds)
    {
        fall.Stop();
        body.SetPhysicsEnabled(false);
        IsHopping = this.TryHopToAttachPoint(attachPoint, height, seconds, () =>
        {
            IsHopping = false;
            // The trailer may have left in the meantime.
            if (!IsLoaded) FallApart();
        });
        if (!IsHopping) body.SetPhysicsEnabled(true);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        body.SetPhysicsEnabled(false);
        base.HandleAttachedToPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
        Controller?.CheckCompletion();
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
        Controller?.CheckCompletion();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        startPos = Transform.LocalPosition;
        startRot = Transform.LocalRotation;
        body = new(this);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isUnheld = !IsAttached && !IsDragging && !IsHopping;
        if (CheckVisibility && isUnheld && Controller is { IsActiveScene: true } && !body.IsInPlay) FallFromSky();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        fall.Stop();
        IsHopping = false;
        body.SetPhysicsEnabled(false);
        body.RotateAboutCentre(DragRotation);
        attachPoints = Controller!.FindAttachPoints(this);
        base.HandleDragBegin(eventData);
        if (isFaceBrick) veggieParent.vegExpression.SetExpression(VeggieExpression.Surprised);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsLoaded) FallApart();
        if (isFaceBrick) veggieParent.vegExpression.SetExpression(VeggieExpression.SmilingX);
        Controller?.CheckCompletion();
    }

    void Land()
    {
        Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
        MoveFreely();
    }

    // Drops the slice and the slices on top of it separately, because loose slices cannot carry others.
    void FallApart()
    {
        Detach();
        var pieceAbove = topAttachPoint.Attached as Bricks_STAT;
        pieceAbove?.Detach();
        // Loose slices lie in a row in front of the trailers, where all of them are visible.
        Transform.Position = Transform.Position with { Z = veggieParent.Transform.Position.Z };
        MoveFreely();
        // If the player is dragging the slice above, it falls when the player releases it.
        if (pieceAbove is { IsDragging: false }) pieceAbove.FallApart();
    }

    /// <summary>Lets physics move the slice. If it leaves the player's reach, it drops from the sky again.</summary>
    void MoveFreely()
    {
        body.SetPhysicsEnabled(true);
        CheckVisibility = true;
    }
}
