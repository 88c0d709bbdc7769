namespace Mobbi.AtTheVet;

/// <summary>Swings back and throws.</summary>
sealed class COIN_ThrowFrisbeeState() : MovementState("ThrowingFrisbee", "ThrowFrisbee", new IdleState());
