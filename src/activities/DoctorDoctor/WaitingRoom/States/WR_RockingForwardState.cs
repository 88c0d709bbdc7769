namespace Mobbi.DoctorDoctor;

/// <summary>Leans over the horse's neck.</summary>
sealed class WR_RockingForwardState(ITottleState nextState)
    : MovementState(Animator.Hash("Rocking-Horse-Forward"), Animator.Hash("RockingHorseForward"), nextState);
