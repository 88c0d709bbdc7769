namespace Toybox.Rounds;

/// <summary>A trial has failed. The message says where, with which seed, at which second, and what the player wanted.</summary>
public sealed class RoundException(string message) : Exception(message);
