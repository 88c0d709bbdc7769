using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Starts up from a nap, and stretches.</summary>
public sealed class WakingUpState_RAIL() : MovementState(wakingUpStateId, wakeUpId, new IdleState())
{
    static readonly int wakingUpStateId = Animator.Hash("WakingUp"), wakeUpId = Animator.Hash("WakeUp");
}
