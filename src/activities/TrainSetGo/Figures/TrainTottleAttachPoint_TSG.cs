using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A seat on the train. It can only be taken while its brick or plate is part of the train and nothing blocks it. Figures that sit on it
/// are riders of the train.
/// </summary>
public class TrainTottleAttachPoint_TSG : TottleAttachPoint_TSG
{
    // How far riders in a cab or coach can turn their heads, in degrees to each side. Any further, hats and plaits would go through the
    // walls.
    const float LookRangeInside = 10;

    /// <summary>Whether the seat is inside a cab or a coach.</summary>
    public bool isInside;

    /// <summary>Plate or brick that the seat belongs to.</summary>
    public BuildComponentProp? buildComponentProp;

    /// <summary>Attach points that block the seat while something is attached to them.</summary>
    public AttachPoint[] blockerAttachPoints = [];

    bool isBuiltOver;
    (float Angle, Vector3 Max) lookRangeOutside;

    /// <summary>
    /// Whether the seat is inactive, covered by a brick, or blocked by something at one of the <see cref="blockerAttachPoints"/>.
    /// </summary>
    public bool IsBlocked => !Object.IsActiveInHierarchy || isBuiltOver
        || Array.Exists(blockerAttachPoints, static point => point.Attached is not null);

    public bool IsParentPropAttached => buildComponentProp.OrNull() is { IsAttached: true, IsAnchored: true };

    /// <summary>
    /// Distance at which figures snap to the seat, or 0 if it is blocked. Only the nearest attach point is checked, so a blocked seat must
    /// not be nearer than a free one above it.
    /// </summary>
    public override float SnapDistance => IsBlocked ? 0 : base.SnapDistance;

    public override bool CanAttach(IAttachable item) => IsActiveAndEnabled && IsParentPropAttached && base.CanAttach(item) && !IsBlocked;

    /// <summary>Marks the seat as free of bricks.</summary>
    public void Reset() => isBuiltOver = false;

    /// <summary>
    /// Updates whether a brick covers the seat. Has to be called when the building changes, because attached bricks have no rigid bodies
    /// that a trigger could detect.
    /// </summary>
    public void FindOverlappingBricks(IEnumerable<BuildComponentProp_MKTR> bricks) =>
        isBuiltOver = bricks.Any(brick => brick != buildComponentProp && brick.Covers(this));

    public void SetPropTouchable(bool value) => buildComponentProp.OrNull()?.IsTouchable = value;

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
        TrainController_TSG.Instance.OrNull()?.AddTottleToTrain(tottle);
        if (isInside) LimitLookRange(tottle.head);
    }

    void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        Log.Info($"[TrainTottleAttachPoint_TSG::OnAttachableDetached] {item} detached from {this}");
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, item.transform);
        if (item is not TSG_Tottle tottle) return;
        TrainController_TSG.Instance.OrNull()?.RemoveTottleFromTrain(tottle);
        if (isInside) RestoreLookRange(tottle.head);
    }

    void LimitLookRange(TottleHead head)
    {
        lookRangeOutside = (head.lookRangeMaxAngle, head.lookRangeMax);
        head.lookRangeMaxAngle = LookRangeInside;
        head.lookRangeMax = head.lookRangeMax with { Y = head.lookRangeMin.Y };
    }

    void RestoreLookRange(TottleHead head)
    {
        head.lookRangeMaxAngle = lookRangeOutside.Angle;
        head.lookRangeMax = lookRangeOutside.Max;
    }
}
