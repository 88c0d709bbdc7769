namespace Toybox;

/// <summary>Burst of particles that are emitted at the same time.</summary>
/// <param name="Delay">Delay after the start of the particle system's cycle, in seconds.</param>
public readonly record struct Burst(float Delay, int Count);
