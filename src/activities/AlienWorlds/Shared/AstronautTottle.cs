using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Astronaut figure that can jump off a landed rocket, follow a rocket into space, and fall according to the current gravity.
/// </summary>
public sealed class AstronautTottle : SkittishTottle
{
    /// <summary>Cooldown before the astronaut can fall over again, in seconds.</summary>
    const float delayBlockTimerForTheNextFall = 1;

    /// <summary>Duration of the astronaut's jump off the rocket, in seconds.</summary>
    const float JumpTime = 1;

    const float SurpriseTime = 6;

    /// <summary>Earliest game time at which the astronaut can fall over again, in seconds.</summary>
    double nextFallTime;

    readonly SpaceAscent ascent;

    public AstronautTottle() => ascent = new(this);

    /// <summary>Lets the astronaut sit on bricks. Only available in the rocket sub-scene.</summary>
    public TottleBrick TottleBrick => field ??= this.Require<TottleBrick>();

    protected override void OnCreated()
    {
        base.OnCreated();
        OnAttached += (_, _) => Sound.PlayIfIdle(SFX.rem_brick_click, Transform);
    }

    /// <summary>Makes the astronaut cheer, and then jump down from the rocket.</summary>
    /// <param name="jumpTo">Landing point on the ground.</param>
    public void JumpOffRocket(Transform jumpTo)
    {
        ClearExpressions();
        Celebrate();
        StartTask(task => JumpOff(task, jumpTo));
    }

    IEnumerator<Wait> JumpOff(FigureTask task, Transform jumpTo)
    {
        yield return task.WaitUntilReady();
        yield return task.HopTo(() => jumpTo, JumpTime);
        TurnToCamera();
    }

    /// <summary>Makes an astronaut without a seat follow the rocket into space.</summary>
    public void JumpToSpaceWithTheRocket()
    {
        StopTask();
        TrySetState(new SpaceJumpState());
        ascent.Start();
    }

    /// <summary>Cancels the ascent started by <see cref="JumpToSpaceWithTheRocket"/>.</summary>
    public void CancelAscent() => ascent.Cancel();

    public void OnSurprisedReaction() => PushExpression(HumanExpression.Surprised, SurpriseTime, overwritePreviousExpressions: true);

    /// <summary>
    /// Makes the astronaut fall over when a heavy object lands. Has no effect if the astronaut is being dragged, is sitting, or has just
    /// fallen.
    /// </summary>
    public void Fall()
    {
        if (IsDragging || IsAttached || Time.Now < nextFallTime) return;
        FallOrbitHeavyGravity();
        nextFallTime = Time.Now + delayBlockTimerForTheNextFall;
    }

    public void FallOrbitLightGravity() => TrySetState(new LowGravityFallingState());

    public void FallOrbitHeavyGravity() => TrySetState(new HeavyGravityFallingState());
}
