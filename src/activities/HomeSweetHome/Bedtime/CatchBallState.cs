namespace Mobbi.HomeSweetHome;

/// <summary>Snatches a toy out of the air.</summary>
sealed class CatchBallState() : MovementState(Animator.Hash("Catching"), Animator.Hash("Catch"), new IdleState());
