using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Weight for the scale. The player can drag it onto the scale or other weights, and tap it to let the child throw it. Elsewhere, it falls
/// down.
/// </summary>
public class WATW_KiroBrick : BrickBuildingProp
{
    const float HopTime = .3f;
    const float HopHeight = 1;

    /// <summary>Velocity of a weight that is shaken off, as a fraction of the distance to its target, per second.</summary>
    const float Push = .65f;

    /// <summary>Time for which a weight cannot be dragged after it has been shaken off, in seconds.</summary>
    const float ShakenSeconds = 1;

    /// <summary>Mass, where 1 is that of a single weight.</summary>
    public float brickSize = 1;

    /// <summary>Renderer that shows the colour of the weight. Null for vegetables.</summary>
    public ModelRenderer? skin;

    Collider touchArea = null!;

    /// <summary>Whether the weight stands on the scale or on another weight there.</summary>
    public bool IsOnScale => buildComponent is { IsAnchored: true };

    protected static WATW_SceneController Game => WATW_SceneController.Instance;

    // The player cannot throw weights out of the view.
    protected override bool CanBeThrown => false;

    public void SetColor(Colour colour) => skin?.Colour = colour;

    /// <summary>Makes the weight jump into a figure's hands or onto the scale. Has no effect if the point is occupied.</summary>
    public void JumpAndAttachTo(AttachPoint point)
    {
        if (!point.IsAvailable) return;
        Game.ResetTimeout();
        Sound.PlayIfIdle(SFX.default_item_transition, Transform);
        PickUp();
        // The weight may still be hopping as a hint.
        Tweening.Kill(Transform);
        this.TryHopToAttachPoint(point, HopHeight, HopTime, () =>
        {
            point.CancelReservationFor(this);
            if (!IsAttached) Drop();
        });
    }

    /// <summary>Detaches the weight and throws it toward a target, because the scale shakes off its stack.</summary>
    public void BreakOff(Transform direction)
    {
        if (!IsAttached) return;
        Game.ResetTimeout();
        // The scale only notices weights that it holds directly, and not those that leave together with another one.
        if (buildComponent is { ParentModuleBrick: not null } piece)
        {
            piece.BuildingController!.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = null;
        }
        Detach();
        Drop();
        rBody!.Velocity = ((direction.Position - Transform.Position) * Push).With(z: 0);
        // The weights can topple over now. Otherwise, they would land as the same stack again.
        rBody.FrozenAxes = Axes.Depth;
        IsDraggable = false;
        After(ShakenSeconds, () => IsDraggable = true);
    }

    /// <summary>Drops the weight to a row in front of the scale, where it is fully visible.</summary>
    public override void Drop()
    {
        if (!IsAttached) Transform.SetPose(Transform.Position with { Z = draggingPlane.Z }, DragRotation);
        base.Drop();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_click_01, Transform);
        if (!IsDragging) RemoveRigidBody();
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Sound.PlayIfIdle(SFX.default_brick_un_click, Transform);
    }

    public override void AddRigidbody()
    {
        base.AddRigidbody();
        // By default, weights do not topple over.
        rBody!.FrozenAxes = Axes.Depth | Axes.TurnZ;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        touchArea = this.Require<Collider>();
    }

    // Only loose weights collide with each other.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isLoose = rBody.OrNull() is { IsDynamic: true };
        if (touchArea.IsTrigger == isLoose) touchArea.IsTrigger = !isLoose;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        Game.CancelTimeout();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        Game?.ResetTimeout();
    }

    protected override void HandleTap()
    {
        Game.ResetTimeout();
        Transform.Wobble();
        // If the weight is part of a loose stack, the child fetches the lowest one, and the others follow.
        var brick = buildComponent?.ParentModuleBrick.OrNull()?.Get<WATW_KiroBrick>() ?? this;
        if (brick.AttachPoint is not BuildAttachPoint) Game.OnClickedBrick(brick);
    }
}
