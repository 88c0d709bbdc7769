namespace Toybox;

/// <summary>Particle burst: a number of particles emitted all at once.</summary>
/// <param name="Delay">Delay after the start of the particle system's cycle, in seconds.</param>
public readonly record struct Burst(float Delay, int Count);
