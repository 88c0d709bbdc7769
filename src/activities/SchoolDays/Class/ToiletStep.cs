namespace Mobbi.SchoolDays;

/// <summary>
/// Step of a toilet visit, such as flushing. Consists of only a sound and a particle effect, because the visitor is off-screen.
/// </summary>
/// <param name="Sound">Sound name.</param>
public sealed record ToiletStep(string Sound, ParticleSystem Effect);
