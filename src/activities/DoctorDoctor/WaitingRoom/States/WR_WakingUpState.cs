namespace Mobbi.DoctorDoctor;

/// <summary>Stretches after a doze.</summary>
sealed class WR_WakingUpState(ITottleState nextState) : MovementState("WakingUp", "WakeUp", nextState);
