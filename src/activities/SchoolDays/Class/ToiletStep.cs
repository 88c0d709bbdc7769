namespace Mobbi.SchoolDays;

/// <summary>
/// Step of a toilet visit, such as flushing. It consists of a sound and a particle effect, because the visitor is off the screen.
/// </summary>
/// <param name="Sound">Name of the sound.</param>
public sealed record ToiletStep(string Sound, ParticleSystem Effect);
