using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Weight for the scale. The player can drag it onto the scale or other weights, or tap it to make the kid fetch it, and tap it again to
/// make the kid throw it. Falls down if released anywhere else.
/// </summary>
public class WATW_KiroBrick : BrickBuildingProp
{
    const float HopTime = .3f;
    const float HopHeight = 1;

    /// <summary>
    /// Horizontal speed of a weight that the scale shakes off, in units per second for each unit of distance to the target.
    /// </summary>
    const float ShakenSpeedFactor = .65f;

    /// <summary>Time that a weight cannot be dragged after the scale has shaken it off, in seconds.</summary>
    const float ShakenSeconds = 1;

    /// <summary>Mass, as a multiple of one weight. For a vegetable, the number of weights that balance it.</summary>
    public float brickSize = 1;

    /// <summary>Renderer that displays the weight's colour, or null for a vegetable.</summary>
    public ModelRenderer? skin;

    Collider touchArea = null!;

    /// <summary>Whether the object is on the scale, either directly or on top of another weight.</summary>
    public bool IsOnScale => buildComponent is { IsAnchored: true };

    protected static WATW_SceneController Controller => WATW_SceneController.Instance;

    // Always false, so that the player cannot throw weights out of view.
    protected override bool CanBeThrown => false;

    public void SetColor(Colour colour) => skin?.Colour = colour;

    /// <summary>
    /// Makes the weight jump to an attach point, such as the kid's hands or the scale. Has no effect if the point is occupied.
    /// </summary>
    public void JumpAndAttachTo(AttachPoint point)
    {
        if (!point.IsAvailable) return;
        Controller.ResetTimeout();
        Sound.PlayIfIdle(SFX.default_item_transition, Transform);
        PickUp();
        // The weight may still be hopping to prompt the player.
        Tweening.Kill(Transform);
        this.TryHopToAttachPoint(point, HopHeight, HopTime, onComplete: () =>
        {
            if (!IsAttached) Drop();
        });
    }

    /// <summary>Detaches the weight and hurls it towards a target. Called when the scale shakes off its weights.</summary>
    public void BreakOff(Transform target)
    {
        if (!IsAttached) return;
        Controller.ResetTimeout();
        // The scale is only notified of weights that are attached to it directly, not of those that leave together with another one.
        if (buildComponent is { ParentModuleBrick: not null } piece)
        {
            piece.BuildingController!.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = null;
        }
        Detach();
        Drop();
        rBody!.Velocity = ((target.Position - Transform.Position) * ShakenSpeedFactor).With(z: 0);
        // Allow the weights to topple over, because otherwise they would land as the same stack again.
        rBody.FrozenAxes = Axes.OutOfPlane;
        IsDraggable = false;
        After(ShakenSeconds, () => IsDraggable = true);
    }

    /// <summary>Drops the weight in front of the scale, where it is in full view.</summary>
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
        // By default, weights cannot topple over.
        rBody!.FrozenAxes = Axes.OutOfPlane | Axes.RotateZ;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        touchArea = this.Require<Collider>();
    }

    // Makes the collider a trigger unless the weight is loose, so that only loose weights collide with each other.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isLoose = rBody.AliveOrNull() is { IsDynamic: true };
        if (touchArea.IsTrigger == isLoose) touchArea.IsTrigger = !isLoose;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        Controller.CancelTimeout();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        Controller?.ResetTimeout();
    }

    protected override void HandleTap()
    {
        Controller.ResetTimeout();
        Transform.Wobble();
        // If the weight is part of a loose stack, the child fetches the lowest weight, and the others come with it.
        var brick = buildComponent?.ParentModuleBrick.AliveOrNull()?.Get<WATW_KiroBrick>() ?? this;
        if (brick.AttachPoint is not BuildAttachPoint) Controller.OnClickedBrick(brick);
    }
}
