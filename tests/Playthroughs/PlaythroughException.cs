namespace Toybox.Playthroughs;

/// <summary>
/// Exception for a failed trial. The message contains the scene, trial, seed and time, and the step that was not reached.
/// </summary>
public sealed class PlaythroughException(string message) : Exception(message);
