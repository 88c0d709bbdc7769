namespace Toybox.Rounds.Tests;

sealed class Drum : AbstractTouchable;
