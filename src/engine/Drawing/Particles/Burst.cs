namespace Toybox;

/// <summary>Several particles at once, some seconds after the system has begun to play.</summary>
public readonly record struct Burst(float Delay, int Count);
