using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Component for a seat on the train. It is available while its brick or base plate is part of the train and nothing blocks it. A figure on
/// the seat counts as a rider of the train.
/// </summary>
public class TrainTottleAttachPoint_TSG : TottleAttachPoint_TSG
{
    // Maximum angle by which riders in a cab or a coach turn their heads to each side, in degrees. Beyond it, hats and hair would clip
    // through the walls.
    const float LookRangeInside = 10;

    /// <summary>Whether the seat is inside a cab or a coach of the train.</summary>
    public bool isInside;

    /// <summary>Brick or base plate that the seat belongs to.</summary>
    public BuildComponentProp? buildComponentProp;

    /// <summary>Attach points that block the seat while they are occupied.</summary>
    public AttachPoint[] blockerAttachPoints = [];

    bool isCovered;
    (float Angle, Vector3 Max) lookRangeOutside;

    /// <summary>
    /// Whether the seat is inactive, covered by a brick, or blocked by an item at one of the <see cref="blockerAttachPoints"/>.
    /// </summary>
    public bool IsBlocked => !Object.IsActiveInHierarchy || isCovered
        || Array.Exists(blockerAttachPoints, static point => point.Attached is not null);

    public bool IsParentPropAttached => buildComponentProp.AliveOrNull() is { IsAttached: true, IsAnchored: true };

    /// <summary>
    /// Maximum distance at which figures snap to the seat. 0 if the seat is blocked, so that figures can snap to a free seat nearby.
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

    /// <summary>Marks the train seat as not covered by any brick.</summary>
    public void Reset() => isCovered = false;

    /// <summary>
    /// Updates whether one of the given bricks covers the seat. Call this when the building changes: attached bricks have no rigid bodies,
    /// so no trigger detects them.
    /// </summary>
    public void UpdateIsCovered(IEnumerable<BuildComponentProp_MKTR> bricks) =>
        isCovered = bricks.Any(brick => brick != buildComponentProp && brick.Covers(this));

    public void SetPropTouchable(bool value) => buildComponentProp.AliveOrNull()?.IsTouchable = value;
}
