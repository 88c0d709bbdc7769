namespace Mobbi;

/// <summary>Marks a touchable object whose touches do not count as play: they do not restart the idle timer of the sub-scene.</summary>
public sealed class IdleTimerExempt : Component;
