namespace Mobbi.PlayHouse;

/// <summary>Current action of the player in the hand-washing game.</summary>
enum HandwashingAction { None, Wet, Soap, Bubbles, Rinse, Dry, Waiting }
