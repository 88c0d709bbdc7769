using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A pillar with a lever that lets its bricks fall, once for each visit of the train.</summary>
public class LoadingBricksPillar_TSG : Component, ITimeOutHandler
{
    // Seconds after the pull at which the first brick goes, between two of them, and into its fall at which each begins to vanish.
    const float First = .25f, Apart = .3f, Vanishing = 1.5f;

    public Transform lever = null!;

    /// <summary>In the order in which they fall.</summary>
    public SceneObject[] bricks = [];

    /// <summary>Where they fall to.</summary>
    public Transform target = null!;

    Vector3[] initialBrickPositions = [], initialBrickScales = [];
    Quaternion[] initialBrickRotations = [];
    Quaternion initialLevelRotation;
    Glide? wobbleSequence;
    GlideRow? releaseSequence;
    bool isWobbling, isReleasing;

    public void HandleTap() => Release();

    public void HandleTrainEntered() => SceneController_TSG.Instance.RegisterTimeOutHandler(this);

    public void HandleTrainExited() => ResetInteraction();

    public void HandleTimeOut() => Wobble();

    public void Release()
    {
        if (isReleasing) return;
        isReleasing = true;
        WobbleReset();
        PlaySoundOnTransform(SFX.tsg_barrier_close, lever!);
        releaseSequence = Glides.Row(this).Append(lever.TurnLocalTo(new Vector3(0, 180, -90), 1).Eased(Ease.InOutElastic))
            .Insert(First, () => Sound.PlayAgain(SFX.tsg_loader_bricksdrop, lever));
        for (int i = 0; i < bricks.Length; i++)
            releaseSequence.Insert(First + Apart * i, bricks[i].Transform.GlideTo(target.Position, 2).Eased(Ease.InQuad))
                .Insert(First + Apart * i + Vanishing, bricks[i].Transform.ScaleTo(0, 1).Eased(Ease.InQuad));
    }

    public void Wobble()
    {
        if (isWobbling || isReleasing) return;
        isWobbling = true;
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, lever!);
        wobbleSequence = lever.Prompt().WhenDone(() => isWobbling = false);
    }

    public void WobbleReset()
    {
        wobbleSequence?.Kill();
        isWobbling = false;
        lever.LocalRotation = initialLevelRotation;
    }

    public void ResetInteraction()
    {
        // Bricks that are still falling would go on, and leave it empty for the next visit.
        releaseSequence?.Kill();
        for (int i = 0; i < bricks.Length; i++)
            bricks[i].Transform.SetLocal(initialBrickPositions[i], initialBrickRotations[i], initialBrickScales[i]);
        lever.LocalAngles = new(0, 180, 0);
        isReleasing = false;
        SceneController_TSG.Instance.UnregisterTimeOutHandler(this);
    }

    protected override void OnStarted()
    {
        initialBrickPositions = [.. bricks.Select(static brick => brick.Transform.LocalPosition)];
        initialBrickRotations = [.. bricks.Select(static brick => brick.Transform.LocalRotation)];
        initialBrickScales = [.. bricks.Select(static brick => brick.Transform.LocalScale)];
        initialLevelRotation = lever.LocalRotation;
    }
}
