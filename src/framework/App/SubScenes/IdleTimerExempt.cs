namespace Mobbi;

/// <summary>Exempts an object from the idle timer of its sub-scene: touches on the object do not restart the timer.</summary>
public sealed class IdleTimerExempt : Component;
