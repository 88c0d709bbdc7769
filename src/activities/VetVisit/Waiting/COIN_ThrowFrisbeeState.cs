namespace Mobbi.AtTheVet;

/// <summary>State of a pet owner who throws the frisbee.</summary>
sealed class COIN_ThrowFrisbeeState() : MovementState("ThrowingFrisbee", "ThrowFrisbee", new IdleState());
