namespace Mobbi.HomeSweetHome;

/// <summary>State of a kid catching a toy in mid-air.</summary>
sealed class CatchBallState() : MovementState("Catching", "Catch", new IdleState());
