using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A train brick as a piece of the building. Figures can sit on it, mud sticks to it, and the cloths of the wash collide with it.
/// </summary>
public class BuildComponentProp_MKTR : BuildComponentProp
{
    // Time in seconds for riders to jump off before the vacuum removes the brick.
    const float JumpOffTime = 1;

    // Space that a rider needs on a seat, in units: to each side, and from the top of the knees to the top of the head. It is smaller than
    // the rider's outline, so that a brick that fits beside a rider does not cover the seat.
    const float ElbowWidth = .3f;
    const float KneeHeight = .4f;
    const float HeadHeight = 2.45f;

    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    /// <summary>Renderer that gets muddy, or null.</summary>
    public Renderer? dirtMeshRenderer;

    /// <summary>Colliders against which the cloths of the wash hang.</summary>
    public List<CapsuleCollider> clothColliders = [];

    /// <summary>Figures that sit on this brick or on a brick on top of it.</summary>
    public List<TSG_Tottle> Riders =>
        [.. this.GetAllBelow<TrainTottleAttachPoint_TSG>().Select(static seat => seat.Attached).OfType<TSG_Tottle>()];

    /// <summary>Returns whether the brick takes up the space of a rider on the given seat.</summary>
    public bool Covers(TrainTottleAttachPoint_TSG seat)
    {
        var size = this.Require<BoxCollider>().Size;
        var offset = seat.Transform.Position - Transform.Position;
        bool overlapsSideways = MathF.Abs(Vector3.Dot(offset, Transform.Right)) < size.X / 2 + ElbowWidth;
        bool isHigherThanKnees = offset.Y + KneeHeight < size.Y;
        bool isLowerThanHead = offset.Y + HeadHeight > 0;
        return overlapsSideways && isHigherThanKnees && isLowerThanHead;
    }

    /// <summary>Sets whether the brick can be removed. At other times, a drag on it moves the whole train.</summary>
    public void TogglePropBuildMode(bool isBuildMode)
    {
        this.Require<BrickBuildingProp>().IsDraggable = isBuildMode;
        this.Require<BoxCollider>().IsEnabled = isBuildMode;
        this.Require<MobbiTouchInput>().IsEnabled = isBuildMode;
    }

    /// <summary>Removes all riders from the seats of the brick.</summary>
    /// <param name="shouldJump">Whether the riders jump off. Otherwise they fall.</param>
    /// <param name="isFigAttached">Whether the brick had any riders.</param>
    public void RemoveAllTottles(bool shouldJump, out bool isFigAttached)
    {
        isFigAttached = false;
        foreach (var seat in tottleAttachPoints)
        {
            if (seat.Attached is not TSG_Tottle tottle) continue;
            isFigAttached = true;
            if (shouldJump) tottle.JumpOffTrain();
            else tottle.FallOutOfTrainPart();
        }
    }

    public void StopDragging() => this.Require<BrickBuildingProp>().CancelDrag();

    public override void SuckUp()
    {
        RemoveAllTottles(true, out bool isFigAttached);
        if (!isFigAttached)
        {
            base.SuckUp();
            return;
        }
        IsTouchable = false;
        After(JumpOffTime, base.SuckUp);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        touchable!.OnTouchEnd += (_, _) => MarkAsLoose();
    }

    protected override void PlayClickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, Transform);

    protected override void PlayUnclickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, Transform);

    protected override void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        base.HandleDragBegin(touchable, eventData);
        RemoveTottles();
        MarkAsLoose();
    }

    /// <summary>
    /// Removes all riders from the brick and from those on top of it, so that they are not carried off or thrown away with it.
    /// </summary>
    protected override void RemoveTottles()
    {
        foreach (var brick in this.GetAllBelow<BuildComponentProp_MKTR>()) brick.RemoveAllTottles(false, out _);
    }

    // A touched brick is not loose yet, but only after it has been dragged off the train and released.
    protected override void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) { }

    void MarkAsLoose()
    {
        if (!IsAttached) brickBuildingController.OrNull()?.AddLooseBrick(this);
    }
}
