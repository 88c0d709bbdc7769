namespace Mobbi.HomeSweetHome;

/// <summary>State of a child who catches a toy in mid-air.</summary>
sealed class CatchBallState() : MovementState("Catching", "Catch", new IdleState());
