namespace Mobbi.Tottle.States;

/// <summary>Starts up from a nap, and stretches.</summary>
public class WakingUpState() : MovementState(wakingUpStateId, wakeUpId, new IdleState())
{
    static readonly int wakingUpStateId = Animator.Hash("WakingUp");
    static readonly int wakeUpId = Animator.Hash("WakeUp");
}
