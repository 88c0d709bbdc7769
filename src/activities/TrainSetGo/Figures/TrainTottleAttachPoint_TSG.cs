using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Seat on the train. Available while its brick or base plate is part of the train and nothing blocks it. A seated figure counts as a
/// rider.
/// </summary>
public class TrainTottleAttachPoint_TSG : TottleAttachPoint_TSG
{
    // Maximum angle by which riders in a cab or a coach turn their heads to each side, in degrees. Beyond it, hats and hair would clip
    // through the walls.
    const float LookRangeInside = 10;

    /// <summary>Whether the seat is inside a cab or coach.</summary>
    public bool isInside;

    /// <summary>Brick or base plate that the seat belongs to.</summary>
    public BuildComponentProp? buildComponentProp;

    /// <summary>Attach points that block this seat while they are occupied.</summary>
    public AttachPoint[] blockerAttachPoints = [];

    bool isCovered;
    (float Angle, Vector3 Max) lookRangeOutside;

    /// <summary>Whether the seat is inactive, covered by a brick, or blocked by one of the <see cref="blockerAttachPoints"/>.</summary>
    public bool IsBlocked => !Object.IsActiveInHierarchy || isCovered
        || Array.Exists(blockerAttachPoints, static point => point.Attached is not null);

    public bool IsParentPropAttached => buildComponentProp.AliveOrNull() is { IsAttached: true, IsAnchored: true };

    /// <summary>
    /// Maximum snapping distance for figures. 0 while the seat is blocked, so that they snap to a free seat nearby instead.
    /// </summary>
    public override float SnapDistance => IsBlocked ? 0 : base.SnapDistance;

    protected override void OnStarted()
    {
        base.OnStarted();
        OnItemAttached += HandleItemAttached;
        OnItemDetached += HandleItemDetached;
    }

    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        Log.Info($"[TrainTottleAttachPoint_TSG::OnAttachableAttached] {item} attached to {this}");
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, item.transform);
        if (item is not TSG_Tottle tottle) return;
        TrainController_TSG.Instance.AliveOrNull()?.AddTottleToTrain(tottle);
        if (isInside) LimitLookRange(tottle.head);
    }

    void LimitLookRange(TottleHead head)
    {
        lookRangeOutside = (head.lookRangeMaxAngle, head.lookRangeMax);
        head.lookRangeMaxAngle = LookRangeInside;
        head.lookRangeMax = head.lookRangeMax with { Y = head.lookRangeMin.Y };
    }

    void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        Log.Info($"[TrainTottleAttachPoint_TSG::OnAttachableDetached] {item} detached from {this}");
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, item.transform);
        if (item is not TSG_Tottle tottle) return;
        TrainController_TSG.Instance.AliveOrNull()?.RemoveTottleFromTrain(tottle);
        if (isInside) RestoreLookRange(tottle.head);
    }

    void RestoreLookRange(TottleHead head)
    {
        head.lookRangeMaxAngle = lookRangeOutside.Angle;
        head.lookRangeMax = lookRangeOutside.Max;
    }

    public override bool CanAttach(IAttachable item) => IsActiveAndEnabled && IsParentPropAttached && base.CanAttach(item) && !IsBlocked;

    /// <summary>Marks the seat as not covered by a brick.</summary>
    public void Reset() => isCovered = false;

    /// <summary>
    /// Updates whether any of the given bricks covers the seat. Call this whenever the building changes; triggers do not detect attached
    /// bricks, because these have no rigid bodies.
    /// </summary>
    public void UpdateIsCovered(IEnumerable<BuildComponentProp_MKTR> bricks) =>
        isCovered = bricks.Any(brick => brick != buildComponentProp && brick.Covers(this));

    public void SetPropTouchable(bool value) => buildComponentProp.AliveOrNull()?.IsTouchable = value;
}
