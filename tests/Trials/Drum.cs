namespace Toybox.Playthroughs.Tests;

sealed class Drum : AbstractTouchable;
