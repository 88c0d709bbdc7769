using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A brick for the train, as a piece of the building. People can sit on it, mud sticks to it, and the cloths of the wash feel it.
/// </summary>
public class BuildComponentProp_MKTR : BuildComponentProp
{
    // Seconds that people get to jump off before the vacuum comes.
    const float JumpOffTime = 1;

    // The room that somebody takes on a seat: to each side, and from the knees to the top of the head. It is less than their outline,
    // so that a brick which has found room beside somebody does not cover their seat.
    const float ElbowWidth = .3f;
    const float KneeDepth = .4f;
    const float Head = 2.45f;

    public List<TrainTottleAttachPoint_TSG> tottleAttachPoints = [];

    /// <summary>Gets muddy.</summary>
    public Renderer? dirtMeshRenderer;

    public List<CapsuleCollider> clothColliders = [];

    /// <summary>Who sits on it, or on a brick that stands on it.</summary>
    public List<TSG_Tottle> Riders =>
        [.. this.GetAllBelow<TrainTottleAttachPoint_TSG>().Select(static seat => seat.Attached).OfType<TSG_Tottle>()];

    /// <summary>Whether it stands where somebody on a seat would be.</summary>
    public bool Covers(TrainTottleAttachPoint_TSG seat)
    {
        var size = this.Require<BoxCollider>().Size;
        var offset = seat.Transform.Position - Transform.Position;
        return MathF.Abs(Vector3.Dot(offset, Transform.Right)) < size.X / 2 + ElbowWidth && offset.Y + KneeDepth < size.Y
            && offset.Y + Head > 0;
    }

    /// <summary>Only while somebody builds can it be taken off again. At other times a finger on it has the whole train.</summary>
    public void TogglePropBuildMode(bool isBuildMode)
    {
        this.Require<BrickBuildingProp>().IsDraggable = isBuildMode;
        this.Require<BoxCollider>().IsEnabled = isBuildMode;
        this.Require<MobbiTouchInput>().IsEnabled = isBuildMode;
    }

    /// <param name="shouldJump">They jump off; otherwise they drop, because the brick is gone.</param>
    /// <param name="isFigAttached">Whether anybody sat there.</param>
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
        touchable!.OnTouchEnd += (_, _) => LieAbout();
    }

    protected override void PlayClickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_click, Transform);

    protected override void PlayUnclickSFX() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_un_click, Transform);

    protected override void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        base.HandleDragBegin(touchable, eventData);
        RemoveTottles();
        LieAbout();
    }

    /// <summary>Nobody is carried off or thrown away with it, nor with what stands on it.</summary>
    protected override void RemoveTottles()
    {
        foreach (var brick in this.GetAllBelow<BuildComponentProp_MKTR>()) brick.RemoveAllTottles(false, out _);
    }

    // Touched is not yet taken: it only lies about once it has been let go there.
    protected override void HandleTouchBegin(ITouchable touchable, PointerEvent eventData) { }

    void LieAbout()
    {
        if (!IsAttached) brickBuildingController.OrNull()?.AddLooseBrick(this);
    }
}
