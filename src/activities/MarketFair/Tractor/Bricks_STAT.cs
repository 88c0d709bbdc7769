namespace Mobbi.MarketFair;

/// <summary>
/// One slice of a vegetable. It lies about until it is put onto a trailer or onto another slice there; what is on top of it comes along.
/// </summary>
public sealed class Bricks_STAT : BaseProp
{
    const float FallTime = 1;
    const float Weight = 50;

    public Vegetable_STAT veggieParent = null!;

    /// <summary>Where it belongs, and the slice that has that place. The lowest slice has none.</summary>
    public AttachPoint? parentAttachPoint;

    /// <inheritdoc cref="parentAttachPoint"/>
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

    /// <summary>It is watched, and comes back from above when it has got out of reach.</summary>
    public bool CheckVisibility { get; set; }

    /// <summary>It stands on a trailer, or on others there, and not on one that a finger has or that lies about.</summary>
    public bool IsLoaded => IsAttached && Game is { } game && Transform.IsDescendantOf(game.tractor.Transform);

    /// <summary>On its way to a place, by itself.</summary>
    public bool IsHopping { get; private set; }

    // None while the place is taken down.
    static SceneController_STAT? Game => SceneController_STAT.Instance;

    bool IsInPlay
    {
        get
        {
            // It may lean on others, with its foot in the picture and the rest beside it.
            var position = touchArea.Bounds.Centre;
            var camera = Camera.For(this);
            return visibilityRenderer.IsVisible && position.Z > veggieParent.lowerZLimit && position.Z < veggieParent.upperZLimit
                && position.X > camera.LeftEdge(position).X && position.X < camera.RightEdge(position).X;
        }
    }

    /// <summary>Drops from above the picture.</summary>
    public void FallFromSky()
    {
        CheckVisibility = false;
        Detach();
        SetLoose(false);
        var start = veggieParent.OffscreenPosition;
        Transform.SetPose(start, startRot);
        float ground = veggieParent.targetPos.Position.Y;
        Over(ref falling, FallTime,
            progress => Transform.Position = start with { Y = float.Lerp(start.Y, ground, progress * progress) }, () =>
        {
            Sound.PlayIfIdle(SFX.default_brick_drop_01, Transform);
            SetLoose(true);
            CheckVisibility = true;
        });
    }

    /// <summary>The vegetable falls apart.</summary>
    /// <param name="push">To the side, in units a second.</param>
    public void DetachFromParent(float push)
    {
        Transform.Parent = null;
        SetLoose(true);
        body.Velocity = new(push, 1.5f, 0);
        CheckVisibility = true;
        IsTouchable = true;
    }

    /// <summary>A part of the whole vegetable again.</summary>
    public void AttachToParent()
    {
        // Whatever that lets fall is caught again below.
        CancelDrag();
        falling?.Stop();
        IsHopping = false;
        CheckVisibility = false;
        Tweening.Kill(Transform);
        Detach();
        SetLoose(false);
        Transform.Parent = veggieParent.Transform;
        (Transform.LocalPosition, Transform.LocalRotation) = (startPos, startRot);
        // No finger takes a slice out of a vegetable that still falls.
        IsTouchable = false;
    }

    /// <summary>It wants to be put somewhere.</summary>
    public void Wobble()
    {
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(new(0, 0, 5), 1);
        Transform.Wobble();
    }

    /// <summary>Hops on the spot: there is no place for it.</summary>
    public void PunchPosition() => Transform.Punch(new(0, .3f, 0), 1, 5, 0);

    /// <summary>Hops to a place, which is kept for it. A finger may catch it on its way.</summary>
    public void HopTo(AttachPoint attachPoint, float height, float seconds)
    {
        falling?.Stop();
        SetLoose(false);
        IsHopping = this.TryHopToAttachPoint(attachPoint, height, seconds, () =>
        {
            IsHopping = false;
            // The place has been carried off meanwhile.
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
        (startPos, startRot) = (Transform.LocalPosition, Transform.LocalRotation);
        (body, touchArea) = (Object.GetOrAdd<PhysicsBody>(), this.Require<Collider>());
        body.Mass = Weight;
        body.FrozenAxes = Axes.Depth;
        SetLoose(false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (CheckVisibility && !IsAttached && !IsDragging && !IsHopping && Game is { IsActiveScene: true } && !IsInPlay) FallFromSky();
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        falling?.Stop();
        IsHopping = false;
        SetLoose(false);
        // It may lie on its side. Set upright about its middle, it stays under the finger.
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

    // Nothing stands on what lies about.
    void FallApart()
    {
        Detach();
        var above = topAttachPoint.Attached as Bricks_STAT;
        above?.Detach();
        // All of them lie in one row before the trailers, where none hides another.
        Transform.Position = Transform.Position with { Z = veggieParent.Transform.Position.Z };
        SetLoose(true);
        CheckVisibility = true;
        // One that another finger has falls when that lets go.
        if (above is { IsDragging: false }) above.FallApart();
    }

    void SetLoose(bool isLoose) => (body.IsDynamic, body.UsesGravity, touchArea.IsTrigger) = (isLoose, isLoose, !isLoose);
}
