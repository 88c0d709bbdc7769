namespace Toybox.Playthroughs;

/// <summary>Sound of the tested scene that seems to have continued in another scene.</summary>
/// <param name="Name">Name of the sound.</param>
/// <param name="Scene">Name of the other scene, in which the sound was heard.</param>
/// <param name="Failure">Message for the exception if the sound does not belong to the other scene.</param>
sealed record LingeringSound(string Name, string Scene, string Failure);
