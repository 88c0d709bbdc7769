namespace Toybox.Rounds.Tests;

/// <summary>What is wrong with a <see cref="DrumGame"/>.</summary>
public enum Flaw
{
    None, WonOnlyOnce, UnderButton, UnderButtonWhenNarrow, Covered, Ridden, Laden, Hidden, TooSmall, BusyAfterDrag, SnapsWhenWound,
    BusyAfterLeaving, LoopPlaysOn, CheersInNextPlace, MusicPlaysOn, UnknownMovement, UnknownSound, NoPlayTime, InvitesUnseen,
    InvitesTooLittle, NeverStopsTalking, PilesUp, Throws, OutOfReach, RollsAway, Swallowed, GoneTooSoon, TakenAway, Leaps, GetsUp,
    OnlyQuickTaps, HumsForEver, TwoTunes, Unmoved, NoResponse, TouchedElsewhere,
}
