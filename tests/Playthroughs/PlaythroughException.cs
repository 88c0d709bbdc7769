namespace Toybox.Playthroughs;

/// <summary>Exception for a failed automated playthrough. The message contains the scene, test, seed, time and failed step.</summary>
public sealed class PlaythroughException(string message) : Exception(message);
