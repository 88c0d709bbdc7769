namespace Mobbi;

/// <summary>Exempts an object from the idle timer of its sub-scene: touching the object does not restart the timer.</summary>
public sealed class IdleTimerExempt : Component;
