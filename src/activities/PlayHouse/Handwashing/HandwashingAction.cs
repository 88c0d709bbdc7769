namespace Mobbi.PlayHouse;

/// <summary>What the player is doing in the hand-washing game.</summary>
enum HandwashingAction { None, Wet, Soap, Bubbles, Rinse, Dry, Waiting }
