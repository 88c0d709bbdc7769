namespace Toybox.Rounds;

/// <summary>Exception that interrupts a round in the middle of the game, while its fingers are still on the screen.</summary>
sealed class RoundInterruptedException : Exception;
