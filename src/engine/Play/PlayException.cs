namespace Toybox;

/// <summary>Something went wrong while a test or a script played.</summary>
public sealed class PlayException(string message) : Exception(message);
