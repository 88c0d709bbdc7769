using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A seat on the train. It is only one as long as what carries it is part of the train and nothing has been built over it. The train knows
/// who sits there.
/// </summary>
public class TrainTottleAttachPoint_TSG : TottleAttachPoint_TSG
{
    // Degrees to each side. Any further, or upward, and hats and plaits would go through the walls.
    const float LookRangeInside = 10;

    /// <summary>It lies in a cab or a coach.</summary>
    public bool isInside;

    /// <summary>What carries it: a plate or a brick.</summary>
    public BuildComponentProp? buildComponentProp;

    /// <summary>Places that are in its way as long as something stands there.</summary>
    public AttachPoint[] blockerAttachPoints = [];

    bool isBuiltOver;
    (float Angle, Vector3 Max) lookRangeOutside;

    public bool IsBlocked => !Object.IsActiveInHierarchy || isBuiltOver
        || Array.Exists(blockerAttachPoints, static point => point.Attached is not null);

    public bool IsParentPropAttached => buildComponentProp.OrNull() is { IsAttached: true, IsAnchored: true };

    /// <summary>Only the nearest point is asked, so one that is built over must not be nearer than the seat built on it.</summary>
    public override float SnapDistance => IsBlocked ? 0 : base.SnapDistance;

    public override bool CanAttach(IAttachable item) => IsActiveAndEnabled && IsParentPropAttached && base.CanAttach(item) && !IsBlocked;

    public void Reset() => isBuiltOver = false;

    /// <summary>Built bricks have no bodies, so no trigger would tell of them: it looks for itself whenever the building changes.</summary>
    public void FindOverlappingBricks(IEnumerable<BuildComponentProp_MKTR> bricks) =>
        isBuiltOver = bricks.Any(brick => brick != buildComponentProp && brick.Covers(this));

    public void SetPropTouchable(bool value) => buildComponentProp.OrNull()?.IsTouchable = value;

    protected override void OnStarted()
    {
        base.OnStarted();
        OnItemAttached += (item, _) =>
        {
            Log.Info($"[TrainTottleAttachPoint_TSG::OnAttachableAttached] {item} attached to {this}");
            Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, item.transform);
            if (item is not TSG_Tottle { head: var head } tottle) return;
            TrainController_TSG.Instance.OrNull()?.AddTottleToTrain(tottle);
            if (!isInside) return;
            lookRangeOutside = (head.lookRangeMaxAngle, head.lookRangeMax);
            head.lookRangeMaxAngle = LookRangeInside;
            head.lookRangeMax = head.lookRangeMax with { Y = head.lookRangeMin.Y };
        };
        OnItemDetached += (item, _) =>
        {
            Log.Info($"[TrainTottleAttachPoint_TSG::OnAttachableDetached] {item} detached from {this}");
            Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, item.transform);
            if (item is not TSG_Tottle { head: var head } tottle) return;
            TrainController_TSG.Instance.OrNull()?.RemoveTottleFromTrain(tottle);
            if (isInside) (head.lookRangeMaxAngle, head.lookRangeMax) = lookRangeOutside;
        };
    }
}
