namespace Mobbi.DoctorDoctor;

/// <summary>State in which a parent wakes up and stretches.</summary>
sealed class WR_WakingUpState(ITottleState nextState) : MovementState("WakingUp", "WakeUp", nextState);
