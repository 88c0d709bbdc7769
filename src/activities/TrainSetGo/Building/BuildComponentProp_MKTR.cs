using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Building part of a train brick: its seats, the renderer that gets muddy, and the colliders for the train wash.</summary>
public class BuildComponentProp_MKTR : BuildComponentProp
{
    // Delay before the vacuum cleaner removes the brick, in seconds, so that its riders can jump off.
    const float JumpOffTime = 1;

    // Horizontal space that a rider needs to each side of the seat, in units. It is smaller than the rider's outline, so that a brick
    // beside a rider does not cover the seat.
    const float ElbowWidth = .3f;

    // Lower end of the space that a rider needs, in units above the seat.
    const float KneeHeight = .4f;

    // Upper end of the space that a rider needs, in units above the seat.
    const float HeadHeight = 2.45f;

    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    /// <summary>Renderer of the brick that gets muddy, or null if the brick stays clean.</summary>
    public Renderer? dirtMeshRenderer;

    /// <summary>Capsule colliders for the cloth simulation of the train wash.</summary>
    public List<CapsuleCollider> clothColliders = [];

    /// <summary>Figures seated on this brick and on all bricks on top of it.</summary>
    public List<TSG_Tottle> Riders =>
        [.. this.GetAllInChildren<TrainTottleAttachPoint_TSG>().Select(static seat => seat.Attached).OfType<TSG_Tottle>()];

    protected override void OnCreated()
    {
        base.OnCreated();
        touchable!.OnTouchEnd += (_, _) => MarkAsLoose();
    }

    void MarkAsLoose()
    {
        if (!IsAttached) brickBuildingController.AliveOrNull()?.AddLooseBrick(this);
    }

    /// <summary>Whether the brick takes up the space that a rider on the given seat needs.</summary>
    public bool Covers(TrainTottleAttachPoint_TSG seat)
    {
        var size = this.Require<BoxCollider>().Size;
        var offset = seat.Transform.Position - Transform.Position;
        bool overlapsSideways = MathF.Abs(Vector3.Dot(offset, Transform.Right)) < size.X / 2 + ElbowWidth;
        bool isHigherThanKnees = offset.Y + KneeHeight < size.Y;
        bool isLowerThanHead = offset.Y + HeadHeight > 0;
        return overlapsSideways && isHigherThanKnees && isLowerThanHead;
    }

    /// <summary>
    /// Sets whether the player can drag the brick off the train. Outside build mode, a drag moves the whole train instead.
    /// </summary>
    public void TogglePropBuildMode(bool isBuildMode)
    {
        this.Require<BrickBuildingProp>().IsDraggable = isBuildMode;
        this.Require<BoxCollider>().IsEnabled = isBuildMode;
        this.Require<MobbiTouchInput>().IsEnabled = isBuildMode;
    }

    /// <summary>Removes all riders from the seats on this brick.</summary>
    /// <param name="shouldJump">True to make the riders jump off, false to make them fall off.</param>
    /// <param name="isFigAttached">Whether there were any riders on the brick.</param>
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
        RemoveAllTottles(shouldJump: true, out bool isFigAttached);
        if (!isFigAttached)
        {
            base.SuckUp();
            return;
        }
        IsTouchable = false;
        After(JumpOffTime, base.SuckUp);
    }

    protected override void PlayClickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, Transform);

    protected override void PlayUnclickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, Transform);

    protected override void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        base.HandleDragBegin(touchable, eventData);
        RemoveTottles();
        MarkAsLoose();
    }

    /// <summary>Removes all riders from this brick and the bricks on top of it, before the bricks are moved or discarded.</summary>
    protected override void RemoveTottles()
    {
        foreach (var brick in this.GetAllInChildren<BuildComponentProp_MKTR>()) brick.RemoveAllTottles(shouldJump: false, out _);
    }

    // Does nothing, because a touched brick stays part of the train until the player has dragged it off.
    protected override void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) { }
}
