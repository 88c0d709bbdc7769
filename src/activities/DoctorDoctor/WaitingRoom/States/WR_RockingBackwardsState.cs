namespace Mobbi.DoctorDoctor;

/// <summary>Leans back in the saddle.</summary>
sealed class WR_RockingBackwardsState(ITottleState nextState)
    : MovementState(Animator.Hash("Rocking-Horse-Back"), Animator.Hash("RockingHorseBackwards"), nextState);
