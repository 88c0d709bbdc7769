namespace Mobbi.DoctorDoctor;

/// <summary>State of a patient who looks forward to a medical check.</summary>
sealed class HappyState(ITottleState nextState) : MovementState("Happy", "Happy", nextState);
