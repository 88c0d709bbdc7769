namespace Mobbi.Tottle.States;

/// <summary>State in which a figure wakes up and stretches.</summary>
public class WakingUpState() : MovementState(wakingUpStateId, wakeUpId, new IdleState())
{
    static readonly int wakingUpStateId = Animator.Hash("WakingUp");
    static readonly int wakeUpId = Animator.Hash("WakeUp");
}
