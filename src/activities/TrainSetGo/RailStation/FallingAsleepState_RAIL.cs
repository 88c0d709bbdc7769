using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Yawns, and nods off.</summary>
public sealed class FallingAsleepState_RAIL() : MovementState(fallingAsleepStateId, sleepId, new SleepingState_RAIL())
{
    static readonly int fallingAsleepStateId = Animator.Hash("FallingAsleep"), sleepId = Animator.Hash("Sleep");
}
