namespace Mobbi.HomeSweetHome;

/// <summary>Snatches a toy out of the air.</summary>
sealed class CatchBallState() : MovementState("Catching", "Catch", new IdleState());
