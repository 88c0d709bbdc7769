namespace Mobbi.OnTheRoad;

/// <summary>Something that one needs for a night outdoors. It comes packed in the caravan and has a place of its own on the
/// ground.</summary>
public class StopForTheNightProp : BaseProp
{
    public SFTNPropName PropName;

    public AttachPoint MobileHomeAttachPoint = null!;
    public AttachPoint GroundAttachPoint = null!;

    /// <summary>The seat of a stool.</summary>
    public AttachPoint? SittingPoint;

    /// <summary>Campers walk around it while it stands on the ground.</summary>
    public AgentObstacle? Obstacle;

    public bool IsPlacedOnGround;

    public enum SFTNPropName { Pot, Mug, Stool, Bed, Guitar }

    /// <summary>Nobody has it in the hands.</summary>
    public bool canWobble => AttachPoint is not PropHoldPoint;

    public bool IsPacked => AttachPoint == MobileHomeAttachPoint;

    protected static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    /// <summary>Hops and rocks to be noticed.</summary>
    public void Wobble()
    {
        if (!canWobble) return;
        Transform.PunchRotation(new(0, 0, 5), 1);
        Transform.Wobble();
    }

    /// <summary>Back into the caravan, whatever has become of it.</summary>
    public void Pack()
    {
        Tweening.Kill(Transform);
        Detach();
        IsPlacedOnGround = false;
        SetOriginPoint(MobileHomeAttachPoint);
        ClearAttachPoints();
        AddAttachPoint(GroundAttachPoint);
        MobileHomeAttachPoint.Attach(this);
        Transform.LocalRotation = Quaternion.Identity;
        IsTouchable = true;
        // A stool on the ground cannot be taken any more.
        this.Require<MobbiTouchInput>().IsDraggable = true;
    }

    protected override void OnStarted()
    {
        GroundAttachPoint.OnItemAttached += HandleItemAttachedToGround;
        GroundAttachPoint.OnItemDetached += HandleItemDetatchedFromGround;
        SittingPoint?.OnItemAttached += HandleFigAttachedToStool;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GroundAttachPoint.OnItemAttached -= HandleItemAttachedToGround;
        GroundAttachPoint.OnItemDetached -= HandleItemDetatchedFromGround;
        SittingPoint?.OnItemAttached -= HandleFigAttachedToStool;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Camp.CancelTimeout();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        Camp.ResetTimeout();
        base.HandleDragEnd(eventData);
    }

    void HandleItemAttachedToGround(IAttachable item, AttachPoint point)
    {
        if (item != (IAttachable)this) return;
        Camp.ResetTimeout();
        IsPlacedOnGround = true;
        SetOriginPoint(GroundAttachPoint);
        Camp.HandlePlaced(this);
    }

    void HandleItemDetatchedFromGround(IAttachable item, AttachPoint point)
    {
        if (item != (IAttachable)this) return;
        Camp.ResetTimeout();
        IsPlacedOnGround = false;
        Camp.RemoveObstacleFromFigs(Obstacle);
    }

    void HandleFigAttachedToStool(IAttachable figure, AttachPoint point)
    {
        Camp.ResetTimeout();
        if (figure is MobbiTottle { IsHoldingProp: false }) Camp.GuitarPrompt();
    }
}
