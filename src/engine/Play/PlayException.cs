namespace Toybox;

/// <summary>Error during simulated play, for example in a test or an input script.</summary>
public sealed class PlayException(string message) : Exception(message);
