using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Loading pillar in the building yard, with a lever that drops a stack of bricks. Works once per visit of the train.</summary>
public class LoadingBricksPillar_TSG : Component, ITimeOutHandler
{
    // Delay between the pull of the pillar's lever and the fall of the first brick, in seconds.
    const float FirstDropDelay = .25f;

    // Delay between the falls of two bricks, in seconds.
    const float DropInterval = .3f;

    // Delay between the start of a brick's fall and the start of its shrinking, in seconds.
    const float ShrinkDelay = 1.5f;

    static readonly Vector3 upAngles = new(0, 180, 0);
    static readonly Vector3 pulledAngles = new(0, 180, -90);

    public Transform lever = null!;

    /// <summary>Bricks on the pillar, in the order in which they drop.</summary>
    public SceneObject[] bricks = [];

    /// <summary>Spot where the bricks land.</summary>
    public Transform target = null!;

    (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] initialBricks = [];
    Quaternion initialLevelRotation;
    Tweener? wobbleSequence;
    TweenSequence? releaseSequence;

    protected override void OnStarted()
    {
        initialBricks = Array.ConvertAll(bricks,
            static brick => (brick.Transform.LocalPosition, brick.Transform.LocalRotation, brick.Transform.LocalScale));
        initialLevelRotation = lever.LocalRotation;
    }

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
        releaseSequence = Tweening.Sequence(this).Append(lever.RotateLocalTo(pulledAngles, seconds: 1).WithEase(Ease.InOutElastic))
            .Insert(FirstDropDelay, () => Sound.Restart(SFX.tsg_loader_bricksdrop, lever));
        foreach (var (i, brick) in bricks.Index())
        {
            float dropTime = FirstDropDelay + DropInterval * i;
            releaseSequence.Insert(dropTime, brick.Transform.MoveTo(target.Position, seconds: 2).WithEase(Ease.InQuad));
            releaseSequence.Insert(dropTime + ShrinkDelay, brick.Transform.ScaleTo(0, seconds: 1).WithEase(Ease.InQuad));
        }
    }

    public void Wobble()
    {
        if (releaseSequence is not null || wobbleSequence is { IsAlive: true }) return;
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, lever);
        wobbleSequence = lever.ShakeAsPrompt();
    }

    public void ResetInteraction()
    {
        // Stops bricks that are still falling, because their tweens would empty the pillar again.
        releaseSequence?.Kill();
        releaseSequence = null;
        foreach (var (brick, initial) in bricks.Zip(initialBricks))
            brick.Transform.SetLocalTransform(initial.Position, initial.Rotation, initial.Scale);
        lever.LocalEulerAngles = upAngles;
        SceneController_TSG.Instance.UnregisterTimeOutHandler(this);
    }
}
