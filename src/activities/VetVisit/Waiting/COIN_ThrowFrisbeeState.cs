namespace Mobbi.AtTheVet;

/// <summary>State of a pet owner throwing the frisbee.</summary>
sealed class COIN_ThrowFrisbeeState() : MovementState("ThrowingFrisbee", "ThrowFrisbee", new IdleState());
