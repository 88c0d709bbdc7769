namespace Toybox.Playthroughs.Tests;

/// <summary>Faults that can be built into the <see cref="DrumGame"/>, to test that the end-to-end tests detect them.</summary>
public enum Flaw
{
    None,

    // Faults that prevent the playthrough from being completed.
    WonOnlyOnce,
    ReactsOnlyToQuickTaps,
    IgnoresSlippingTaps,
    SecondFingerEndsTouch,
    DrumUnderButton,
    DrumUnderButtonOnNarrowScreen,
    DrumCovered,
    DrumTooSmall,

    // Objects in front of the drum or on it. They are not faults: the playthrough must succeed.
    DrumHiddenByBrick,
    DraggableObjectOnDrum,
    FixedObjectOnDrum,

    // Figure that can be touched. It is not a fault either.
    TouchableFigure,

    // Errors while the game runs.
    ThrowsException,
    UnknownAnimation,
    UnknownSound,
    LoopNeverStops,

    // Faults that appear after random touches.
    StuckAfterDrag,
    ThrowsAfterLongPress,
    ObjectLostOffScreen,
    ObjectLostBehindDrum,
    FigureStaysUntouchable,

    // Faults that appear when the player leaves the scene.
    StuckAfterLeaving,
    LoopContinues,
    MusicContinues,
    SoundStartsInNextScene,
    ReportsNoPlayTime,
    HidesObjectTooSoon,
    DestroysObjectTooSoon,
    MovesObjectTooSoon,
    FigureGetsUpTooSoon,

    // Faults that appear while the player does not touch the screen.
    NoInvitation,
    InvitationTooSmall,
    TooManyVoices,
    TwoTunesAtOnce,
    ObjectsAccumulate,
    FiguresInsideEachOther,
    FigureTrembles,
    ObjectOffScreen,
    TouchesGoToOtherObject,
    TouchesOnBodyGoToOtherObject,

    // Faults in the response to taps.
    NoVisibleResponse,
    BrickHasNoOwnResponse,
    RapidTapsPostponeResponse,

    // Faults in the response to drags.
    SeatDoesNotHoldFigure,
}
