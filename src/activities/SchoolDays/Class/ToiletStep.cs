namespace Mobbi.SchoolDays;

/// <summary>Step of a toilet visit, which the player only hears, and sees as an effect in front of the picture on the wall.</summary>
/// <param name="Sound">Name of the step's sound.</param>
public sealed record ToiletStep(string Sound, ParticleSystem Effect);
