namespace Toybox.Rounds.Tests;

/// <summary>Faults that can be built into the <see cref="DrumGame"/>, to test that the trials find them.</summary>
public enum Flaw
{
    None,

    // The round cannot be played.
    WonOnlyOnce,
    ReactsOnlyToQuickTaps,
    DrumUnderButton,
    DrumUnderButtonOnNarrowScreen,
    DrumCovered,
    DrumTooSmall,

    // An object is in front of the drum or on it, but the round must succeed.
    DrumHiddenByBrick,
    DraggableObjectOnDrum,
    FixedObjectOnDrum,

    // Errors.
    Throws,
    UnknownAnimation,
    UnknownSound,
    LoopNeverStops,

    // The game breaks after random touches.
    StuckAfterDrag,
    ThrowsAfterLongPress,
    ObjectLostOffScreen,
    ObjectLostBehindDrum,

    // The game does not handle that the player leaves.
    StuckAfterLeaving,
    LoopContinues,
    MusicContinues,
    SoundStartsInNextScene,
    NoPlayTime,
    HidesObjectTooSoon,
    DestroysObjectTooSoon,
    MovesObjectTooSoon,
    FigureGetsUpTooSoon,

    // The game does not behave well without touches.
    NoInvitation,
    InvitationTooSmall,
    TooManyVoices,
    TwoTunesAtOnce,
    ObjectsAccumulate,
    ObjectOffScreen,
    TouchesGoToOtherObject,

    // The game does not respond to taps.
    NoVisibleResponse,
    NoOwnResponse,
}
