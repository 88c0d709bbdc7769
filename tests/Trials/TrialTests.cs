namespace Toybox.Playthroughs.Tests;

/// <summary>Tests that the end-to-end tests in <see cref="Trial"/> accept a correct game, and detect each <see cref="Flaw"/>.</summary>
public sealed class TrialTests
{
    public static TheoryData<string> Names => [.. Trial.All.Keys.Where(static name => name != Trial.Pictures)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Correct_game_passes(string trial) => Run(Flaw.None, trial);

    [Theory]
    [InlineData(Flaw.WonOnlyOnce, "start 16:9",
        "in the second playthrough:\nThe player tried for 180 seconds, but it never came true that the third roll is over")]
    [InlineData(Flaw.DrumUnderButton, "start 16:9", "lies under the button \"Right arrow\"")]
    [InlineData(Flaw.DrumUnderButtonOnNarrowScreen, "start 4:3", "lies under the button \"Right arrow\"")]
    [InlineData(Flaw.DrumCovered, "start 16:9", "touches go to \"Cushion\"")]
    [InlineData(Flaw.DrumTooSmall, "start 16:9", "it is too small")]
    [InlineData(Flaw.ReactsOnlyToQuickTaps, "start 4:3", "never came true that the third roll is over")]
    [InlineData(Flaw.SecondFingerEndsTouch, "start 16:9", "never came true that the drum is wound up")]
    [InlineData(Flaw.IgnoresSlippingTaps, "start 21:9", "never came true that the third roll is over")]
    [InlineData(Flaw.UnknownAnimation, "start 16:9", "An animation does not exist")]
    [InlineData(Flaw.UnknownSound, "start 16:9", "There is no recipe or tune for the sound \"zzyzx\"")]
    [InlineData(Flaw.LoopNeverStops, "start 16:9", "The loop \"engine_loop\" is started again and again")]
    [InlineData(Flaw.ThrowsException, "start 16:9", "The skin has burst")]
    [InlineData(Flaw.StuckAfterDrag, "child", "never came true that the drum is still")]
    [InlineData(Flaw.ThrowsAfterLongPress, "child", "during random touches after half a playthrough:\nAn error was logged")]
    [InlineData(Flaw.ObjectLostOffScreen, "child", "\"Cushion\" is lost at <40.0, 2.0, 0.0>: it is off the screen")]
    [InlineData(Flaw.ObjectLostBehindDrum, "child", "\"Cushion\" is lost at <0.0, 0.0, 3.0>: touches go to \"Drum\"")]
    [InlineData(Flaw.FigureStaysUntouchable, "child", "Leo cannot be touched, for more than 60 seconds")]
    [InlineData(Flaw.StuckAfterLeaving, "leaving", "never came true that the drum is still")]
    [InlineData(Flaw.LoopContinues, "leaving", "\"wind_loop\" of this scene continues in Band/Second")]
    [InlineData(Flaw.SoundStartsInNextScene, "leaving", "\"fanfare_short\" of this scene continues in Band/Second")]
    [InlineData(Flaw.MusicContinues, "leaving", "\"mus_disco_loop\" of this scene continues in Band/Second")]
    [InlineData(Flaw.ReportsNoPlayTime, "leaving", "but its reported play time is 0 seconds")]
    [InlineData(Flaw.HidesObjectTooSoon, "leaving", "Still visible, this disappears: Brick")]
    [InlineData(Flaw.DestroysObjectTooSoon, "leaving", "Still visible, this disappears: Brick")]
    [InlineData(Flaw.MovesObjectTooSoon, "leaving", "Still visible, this jumps: Brick")]
    [InlineData(Flaw.FigureGetsUpTooSoon, "leaving", "Still visible, this figure leaves its seat: Leo")]
    [InlineData(Flaw.NoInvitation, "idle", "moved to invite the player. The largest motion within a minute: nothing")]
    [InlineData(Flaw.InvitationTooSmall, "idle", "The largest motion within a minute: \"Drum\", by ")]
    [InlineData(Flaw.TooManyVoices, "idle", "There are too many voices: 12 x one")]
    [InlineData(Flaw.TwoTunesAtOnce, "idle", "Two pieces of music play at once: mus_disco_loop and mus_farm_loop")]
    [InlineData(Flaw.ObjectsAccumulate, "idle", "Objects accumulate")]
    [InlineData(Flaw.FiguresInsideEachOther, "idle", "\"Zuri\" and \"Leo\" are inside each other")]
    [InlineData(Flaw.FigureTrembles, "idle", "\"Leo\" trembles")]
    [InlineData(Flaw.ObjectOffScreen, "idle", "\"Cymbal\" is touchable, but never within reach: it is above the screen")]
    [InlineData(Flaw.TouchesGoToOtherObject, "idle", "\"Leo\" is touchable, but touches on its visible part go to \"Cushion\"")]
    [InlineData(Flaw.TouchesOnBodyGoToOtherObject, "idle", "\"Leo\" is touchable, but touches on its visible part go to \"Cushion\"")]
    [InlineData(Flaw.NoVisibleResponse, "answer", "\"Drum\" has no visible response to a tap at <0.5")]
    [InlineData(Flaw.BrickHasNoOwnResponse, "answer", "\"Brick\" has no response of its own to a tap at <0.")]
    [InlineData(Flaw.RapidTapsPostponeResponse, "answer", "\"Drum\" does not get to the sound \"swish_small\" while it is tapped")]
    [InlineData(Flaw.SeatDoesNotHoldFigure, "drop", "An object hardly ever gets to a free place:\n\"Leo\" to \"Stool\", aimed with ")]
    public void Trial_finds_flaw(Flaw flaw, string trial, string message)
    {
        var exception = Assert.Throws<PlaythroughException>(() => Run(flaw, trial));
        Assert.True(exception.Message.Contains(message), exception.Message);
        Assert.StartsWith($"Band/Drum, trial \"{trial}\", seed 1, at ", exception.Message);
    }

    [Fact]
    public void Object_that_covers_a_target_is_dragged_away() => Run(Flaw.DrumCovered, "leaving");

    [Fact]
    public void Figure_that_is_busy_only_when_the_player_arrives_is_not_stuck()
    {
        Band.Register(Flaw.TouchableFigure);
        Trial.Run(new(static () => new DetourPlaythrough(), "child"));
    }

    [Theory]
    [InlineData(Flaw.DraggableObjectOnDrum)]
    [InlineData(Flaw.FixedObjectOnDrum)]
    public void Object_on_top_of_a_target_does_not_receive_its_touches(Flaw flaw)
    {
        Band.Register(flaw);
        Trial.Run(new(static () => new ShovePlaythrough(), "start 16:9"));
    }

    [Theory]
    [InlineData(Flaw.None)]
    [InlineData(Flaw.DrumHiddenByBrick)]
    public void Slow_touch_just_beside_a_target_reaches_it(Flaw flaw)
    {
        Band.Register(flaw);
        Trial.Run(new(static () => new ShovePlaythrough(), "start 4:3"));
    }

    [Fact]
    public void Pictures_option_saves_the_storyboard_the_sound_and_a_screenshot_of_the_failure()
    {
        string folder = Path.Combine(Files.DataFolder, "pictures");
        Run(Flaw.None, Trial.Pictures, folder);
        Assert.Throws<PlaythroughException>(() => Run(Flaw.DrumTooSmall, "start 4:3", folder));
        Assert.Equal(["Band-Drum-failed-start-4x3.jpg", "Band-Drum.jpg", "Band-Drum.wav"],
            Directory.GetFiles(folder).Select(Path.GetFileName).Order(StringComparer.Ordinal));
    }

    static void Run(Flaw flaw, string trial, string? pictures = null)
    {
        Band.Register(flaw);
        Trial.Run(new(static () => new DrumPlaythrough(), trial, Pictures: pictures));
    }
}
