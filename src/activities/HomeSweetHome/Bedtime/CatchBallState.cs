namespace Mobbi.HomeSweetHome;

/// <summary>State of a child who is catching a toy in mid-air.</summary>
sealed class CatchBallState() : MovementState("Catching", "Catch", new IdleState());
