namespace Mobbi;

/// <summary>Its object answers fingers, but that is no play: the child is invited all the same.</summary>
public sealed class IdleTimerExempt : Component;
