namespace Toybox.Playthroughs;

/// <summary>
/// Exception for a failed automated playthrough. The message contains the scene, test, seed and time, and the step that was not reached.
/// </summary>
public sealed class PlaythroughException(string message) : Exception(message);
