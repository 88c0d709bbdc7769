using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>A weight. It goes where a finger or the child at the scale puts it, and falls anywhere else.</summary>
public class WATW_KiroBrick : BrickBuildingProp
{
    const float HopTime = .3f;
    const float HopHeight = 1;
    const float Push = .65f;
    const float ShakenSeconds = 1;

    /// <summary>How many weights it weighs.</summary>
    public float brickSize = 1;

    /// <summary>What takes its colour.</summary>
    public ModelRenderer? skin;

    Collider touchArea = null!;

    /// <summary>It counts, whether it stands on the scale itself or on another weight there.</summary>
    public bool IsOnScale => buildComponent is { IsAnchored: true };

    protected static WATW_SceneController Game => WATW_SceneController.Instance;

    // Nothing is thrown away at the fair.
    protected override bool CanBeThrown => false;

    public void SetColor(Colour colour) => skin?.Colour = colour;

    /// <summary>Hops into a hand or onto the scale. Without room there it stays where it is.</summary>
    public void JumpAndAttachTo(AttachPoint point)
    {
        if (!point.IsAvailable) return;
        Game.ResetTimeout();
        Sound.PlayIfIdle(SFX.default_item_transition, Transform);
        PickUp();
        // It may be hopping on the spot, to be noticed.
        Tweening.Kill(Transform);
        this.TryHopToAttachPoint(point, HopHeight, HopTime, () =>
        {
            point.CancelReservationFor(this);
            if (!IsAttached) Drop();
        });
    }

    /// <summary>Is shaken off what it stands on, towards a place.</summary>
    public void BreakOff(Transform direction)
    {
        if (!IsAttached) return;
        Game.ResetTimeout();
        // Had it come with another one, the scale would not feel it leave.
        if (buildComponent is { ParentModuleBrick: not null } piece)
        {
            piece.BuildingController!.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = null;
        }
        Detach();
        Drop();
        rBody!.Velocity = ((direction.Position - Transform.Position) * Push).With(z: 0);
        // They knock each other over, or they would land as the stack that they were.
        rBody.FrozenAxes = Axes.Depth;
        IsDraggable = false;
        After(ShakenSeconds, () => IsDraggable = true);
    }

    /// <summary>All that falls lies in one row before the scale, where nothing hides it.</summary>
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
        // They never topple over.
        rBody!.FrozenAxes = Axes.Depth | Axes.TurnZ;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        touchArea = this.Require<Collider>();
    }

    // Only what lies about is in the way of others that do.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isAiry = rBody.OrNull() is not { IsDynamic: true };
        if (touchArea.IsTrigger != isAiry) touchArea.IsTrigger = isAiry;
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
        // Of a stack that lies about, the lowest is fetched, and all others come along.
        var brick = buildComponent?.ParentModuleBrick.OrNull()?.Get<WATW_KiroBrick>() ?? this;
        if (brick.AttachPoint is not BuildAttachPoint) Game.OnClickedBrick(brick);
    }
}
