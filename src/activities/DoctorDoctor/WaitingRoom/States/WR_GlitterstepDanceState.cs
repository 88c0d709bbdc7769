namespace Mobbi.DoctorDoctor;

/// <summary>Flaps and steps.</summary>
sealed class WR_GlitterstepDanceState(ITottleState nextState) : MovementState(Animator.Hash("Glitterstep"), Animator.Hash("Glitterstep"), nextState);
