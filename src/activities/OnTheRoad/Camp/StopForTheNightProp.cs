namespace Mobbi.OnTheRoad;

/// <summary>
/// Camp prop, such as a stool or a mug. Initially packed in the caravan or on the car, with a fixed place on the ground for when it is
/// unpacked.
/// </summary>
public class StopForTheNightProp : BaseProp
{
    public SFTNPropName PropName;

    /// <summary>Attach point of the packed prop, in the caravan or on the car.</summary>
    public AttachPoint MobileHomeAttachPoint = null!;

    /// <summary>Attach point of the unpacked prop, on the ground.</summary>
    public AttachPoint GroundAttachPoint = null!;

    /// <summary>Attach point for sitting on a stool. Null for other props.</summary>
    public AttachPoint? SittingPoint;

    /// <summary>Obstacle that makes the campers walk around the prop while it is on the ground.</summary>
    public AgentObstacle Obstacle = null!;

    public bool IsPlacedOnGround;

    public enum SFTNPropName { Pot, Mug, Stool, Bed, Guitar }

    /// <summary>Whether the prop can wobble as a prompt. False while a figure holds it.</summary>
    public bool canWobble => AttachPoint is not PropHoldPoint;

    /// <summary>Whether the prop is packed in the caravan.</summary>
    public bool IsPacked => AttachPoint == MobileHomeAttachPoint;

    protected static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    /// <summary>Makes the prop wobble as a prompt.</summary>
    public void Wobble()
    {
        if (!canWobble) return;
        Transform.PunchRotation(new(0, 0, 5), seconds: 1);
        Transform.Wobble();
    }

    /// <summary>Returns the prop to its packed position immediately, and makes it draggable.</summary>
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
        // A stool that was on the ground becomes draggable again.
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

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        Camp.CancelTimeout();
        base.HandleDragBegin(pointer);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        Camp.ResetTimeout();
        base.HandleDragEnd(pointer);
    }

    void HandleItemAttachedToGround(IAttachable item, AttachPoint point)
    {
        if (item != (IAttachable)this) return;
        Camp.ResetTimeout();
        IsPlacedOnGround = true;
        SetOriginPoint(GroundAttachPoint);
        Camp.SetUpPlacedProp(this);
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
