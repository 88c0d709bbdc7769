namespace Mobbi.DoctorDoctor;

/// <summary>State of a parent who wakes up and stretches.</summary>
sealed class WR_WakingUpState(ITottleState nextState) : MovementState("WakingUp", "WakeUp", nextState);
