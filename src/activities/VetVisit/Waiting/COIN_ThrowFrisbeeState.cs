namespace Mobbi.AtTheVet;

/// <summary>Swings back and throws.</summary>
sealed class COIN_ThrowFrisbeeState() : MovementState(Animator.Hash("ThrowingFrisbee"), Animator.Hash("ThrowFrisbee"), new IdleState());
