namespace Mobbi.DoctorDoctor;

/// <summary>Points at the ceiling and the floor.</summary>
sealed class WR_DiscoPosesState(ITottleState nextState) : MovementState(Animator.Hash("Disco-Poses"), Animator.Hash("DiscoPoses"), nextState);
