namespace Toybox.Rounds;

/// <summary>
/// Exception for a failed trial. The message contains the scene, trial, seed and time, and the step that was not reached.
/// </summary>
public sealed class RoundException(string message) : Exception(message);
