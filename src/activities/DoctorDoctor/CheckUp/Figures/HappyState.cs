namespace Mobbi.DoctorDoctor;

/// <summary>Looks forward to a check.</summary>
sealed class HappyState(ITottleState nextState) : MovementState("Happy", "Happy", nextState);
