using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>One of the two who travel. They can leap off a rocket, up after one, and fall gently or hard.</summary>
public sealed class AstronautTottle : SkittishTottle
{
    const float delayBlockTimerForTheNextFall = 1;
    const float JumpTime = 1;
    const float Surprise = 6;
    const float ShakeTime = 3;
    const float RiseTime = 2;
    const float OffscreenHeight = 10;

    Coroutine? nextFallIsDelayed;
    TweenSequence? leaving;

    /// <summary>What lets it sit on bricks, where there are any.</summary>
    public BrickGuest Guest => field ??= this.Require<BrickGuest>();

    /// <summary>Celebrates, and then jumps down from its seat.</summary>
    public void JumpOffRocket(Transform jumpTo)
    {
        ClearExpressions();
        Celebrate();
        Do(task => JumpOff(task, jumpTo));
    }

    /// <summary>Nobody has put it into the rocket, so it flies by itself.</summary>
    public void JumpToSpaceWithTheRocket()
    {
        StopTask();
        TrySetState(new SpaceJumpState());
        leaving?.Kill();
        leaving = Tweening.Sequence(this);
        leaving.Append(Transform.PunchRotation(new(0, 0, 5), ShakeTime))
            .Append(Transform.MoveTo(RiseTime, y: OffscreenHeight).Eased(Ease.InOutSine));
    }

    /// <summary>It stays where it is from now on.</summary>
    public void StopLeaving() => leaving?.Kill();

    public void OnSurprisedReaction() => PushExpression(HumanExpression.Surprised, Surprise, true);

    /// <summary>Something has landed so hard that it falls over, but not again at once.</summary>
    public void Fall()
    {
        if (IsDragging || IsAttached || nextFallIsDelayed is { IsRunning: true }) return;
        FallOrbitHeavyGravity();
        After(ref nextFallIsDelayed, delayBlockTimerForTheNextFall, static () => { });
    }

    public void FallOrbitLightGravity() => TrySetState(new LowGravityFallingState());

    public void FallOrbitHeavyGravity() => TrySetState(new HeavyGravityFallingState());

    protected override void OnCreated()
    {
        base.OnCreated();
        OnAttached += (_, _) => Sound.PlayIfIdle(SFX.rem_brick_click, Transform);
    }

    IEnumerator<Wait> JumpOff(FigureTask task, Transform jumpTo)
    {
        yield return task.Idle();
        yield return task.HopTo(() => jumpTo, JumpTime);
        TurnToCamera();
    }
}
