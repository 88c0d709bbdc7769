namespace Toybox;

/// <summary>Thrown when simulated input fails, for example in a UI test or an input script.</summary>
public sealed class PlayException(string message) : Exception(message);
