namespace Toybox.Rounds;

/// <summary>Ends a round wherever it is, with its fingers still down: the child has thought of something else.</summary>
sealed class RoundInterruptedException : Exception;
