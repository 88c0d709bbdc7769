namespace Mobbi.DoctorDoctor;

/// <summary>State in which a patient looks forward to a medical check.</summary>
sealed class HappyState(ITottleState nextState) : MovementState("Happy", "Happy", nextState);
