using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A pillar with a lever that lets its bricks fall, once for each visit of the train.</summary>
public class LoadingBricksPillar_TSG : Component, ITimeOutHandler
{
    // Seconds after the pull at which the first brick goes, between two of them, and into its fall at which each begins to vanish.
    const float First = .25f;
    const float Interval = .3f;
    const float ShrinkDelay = 1.5f;

    static readonly Vector3 upAngles = new(0, 180, 0);
    static readonly Vector3 pulledAngles = new(0, 180, -90);

    public Transform lever = null!;

    /// <summary>In the order in which they fall.</summary>
    public SceneObject[] bricks = [];

    /// <summary>Where they fall to.</summary>
    public Transform target = null!;

    (Vector3 At, Quaternion Turn, Vector3 Size)[] initialBricks = [];
    Quaternion initialLevelRotation;
    Tweener? wobbleSequence;
    TweenSequence? releaseSequence;

    public void HandleTap() => Release();

    public void HandleTrainEntered() => SceneController_TSG.Instance.RegisterTimeOutHandler(this);

    public void HandleTrainExited() => ResetInteraction();

    public void HandleTimeOut() => Wobble();

    public void Release()
    {
        if (releaseSequence is not null) return;
        wobbleSequence?.Kill();
        lever.LocalRotation = initialLevelRotation;
        PlaySoundOnTransform(SFX.tsg_barrier_close, lever);
        releaseSequence = Tweening.Sequence(this).Append(lever.RotateLocalTo(pulledAngles, 1).Eased(Ease.InOutElastic))
            .Insert(First, () => Sound.Restart(SFX.tsg_loader_bricksdrop, lever));
        foreach (var (i, brick) in bricks.Index())
            releaseSequence.Insert(First + Interval * i, brick.Transform.MoveTo(target.Position, 2).Eased(Ease.InQuad))
                .Insert(First + Interval * i + ShrinkDelay, brick.Transform.ScaleTo(0, 1).Eased(Ease.InQuad));
    }

    public void Wobble()
    {
        if (releaseSequence is not null || wobbleSequence is { IsAlive: true }) return;
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, lever);
        wobbleSequence = lever.Prompt();
    }

    public void ResetInteraction()
    {
        // Bricks that are still falling would go on, and leave it empty for the next visit.
        releaseSequence?.Kill();
        releaseSequence = null;
        foreach (var (brick, initial) in bricks.Zip(initialBricks)) brick.Transform.SetLocal(initial.At, initial.Turn, initial.Size);
        lever.LocalAngles = upAngles;
        SceneController_TSG.Instance.UnregisterTimeOutHandler(this);
    }

    protected override void OnStarted()
    {
        initialBricks = Array.ConvertAll(bricks,
            static brick => (brick.Transform.LocalPosition, brick.Transform.LocalRotation, brick.Transform.LocalScale));
        initialLevelRotation = lever.LocalRotation;
    }
}
