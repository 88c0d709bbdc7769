namespace Toybox;

/// <summary>Particles that are emitted all at once.</summary>
/// <param name="Delay">Time after the start of the particle system's cycle, in seconds.</param>
public readonly record struct Burst(float Delay, int Count);
