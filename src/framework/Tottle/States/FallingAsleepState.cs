namespace Mobbi.Tottle.States;

/// <summary>State in which a figure yawns and falls asleep.</summary>
public class FallingAsleepState(SleepingState? sleep = null) : MovementState(fallingAsleepStateId, sleepId, sleep ?? new SleepingState())
{
    static readonly int fallingAsleepStateId = Animator.Hash("FallingAsleep");
    static readonly int sleepId = Animator.Hash("Sleep");
}
