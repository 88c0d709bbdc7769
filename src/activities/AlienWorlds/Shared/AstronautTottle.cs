using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Astronaut who can jump off a landed rocket, follow a rocket into space, and fall according to the current gravity.</summary>
public sealed class AstronautTottle : SkittishTottle
{
    /// <summary>Minimum time before a landing object can make the astronaut fall again, in seconds.</summary>
    const float delayBlockTimerForTheNextFall = 1;

    /// <summary>Duration of the astronaut's jump off the rocket, in seconds.</summary>
    const float JumpTime = 1;

    const float SurpriseTime = 6;

    /// <summary>Time before which the astronaut cannot fall over again, in seconds.</summary>
    double nextFallTime;

    readonly SpaceAscent ascent;

    public AstronautTottle() => ascent = new(this);

    /// <summary>Component that lets the astronaut sit on bricks. Only available in the rocket sub-scene.</summary>
    public TottleBrick TottleBrick => field ??= this.Require<TottleBrick>();

    protected override void OnCreated()
    {
        base.OnCreated();
        OnAttached += (_, _) => Sound.PlayIfIdle(SFX.rem_brick_click, Transform);
    }

    /// <summary>Makes the astronaut cheer, and then jump down from the rocket.</summary>
    /// <param name="jumpTo">Transform on the ground at which the astronaut lands.</param>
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

    /// <summary>Makes an astronaut who has no seat in the rocket follow the rocket into space.</summary>
    public void JumpToSpaceWithTheRocket()
    {
        StopTask();
        TrySetState(new SpaceJumpState());
        ascent.Start();
    }

    /// <summary>Cancels the ascent into space that <see cref="JumpToSpaceWithTheRocket"/> has started.</summary>
    public void CancelAscent() => ascent.Cancel();

    public void OnSurprisedReaction() => PushExpression(HumanExpression.Surprised, SurpriseTime, overwritePreviousExpressions: true);

    /// <summary>
    /// Makes the astronaut fall over. Called when a heavy object has landed. Has no effect if the astronaut is dragged, is sitting, or has
    /// just fallen.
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
