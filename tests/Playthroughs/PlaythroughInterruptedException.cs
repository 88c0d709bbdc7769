namespace Toybox.Playthroughs;

/// <summary>
/// Exception that interrupts an automated playthrough in the middle of the game, while its fingers are still on the screen.
/// </summary>
sealed class PlaythroughInterruptedException : Exception;
