namespace Toybox.Rounds.Tests;

/// <summary>The trials pass a sound game, and find each flaw that is built into it.</summary>
public sealed class TrialTests
{
    public static TheoryData<string> Names => [.. Trial.All.Keys.Where(name => name != Trial.Pictures)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_sound_game_passes(string trial) => Run(Flaw.None, trial);

    [Theory]
    [InlineData(Flaw.WonOnlyOnce, "start 16:9",
        "in the second round:\nThe player tried for 180 seconds, but it never came true that the third roll is over")]
    [InlineData(Flaw.UnderButton, "start 16:9", "lies under the button \"Right arrow\"")]
    [InlineData(Flaw.UnderButtonWhenNarrow, "start 4:3", "lies under the button \"Right arrow\"")]
    [InlineData(Flaw.Covered, "start 16:9", "a finger there means \"Cushion\"")]
    [InlineData(Flaw.TooSmall, "start 16:9", "it is too small")]
    [InlineData(Flaw.OnlyQuickTaps, "start 4:3", "never came true that the third roll is over")]
    [InlineData(Flaw.UnknownMovement, "start 16:9", "A movement is asked for by a name that nothing has")]
    [InlineData(Flaw.UnknownSound, "start 16:9", "The sound \"zzyzx\" is asked for")]
    [InlineData(Flaw.HumsForEver, "start 16:9", "The sound \"engine_loop\" goes round for ever")]
    [InlineData(Flaw.Throws, "start 16:9", "The skin has burst")]
    [InlineData(Flaw.BusyAfterDrag, "child", "never came true that the drum is still")]
    [InlineData(Flaw.SnapsWhenWound, "child", "while the random child plays on:\nAn error was logged")]
    [InlineData(Flaw.RollsAway, "child", "\"Cushion\" is lost at <40.0, 2.0, 0.0>: it is outside the picture")]
    [InlineData(Flaw.Swallowed, "child", "\"Cushion\" is lost at <0.0, 0.0, 3.0>: a finger there means \"Drum\"")]
    [InlineData(Flaw.BusyAfterLeaving, "leaving", "never came true that the drum is still")]
    [InlineData(Flaw.LoopPlaysOn, "leaving", "\"wind_loop\" of this place is still heard in Band/Second")]
    [InlineData(Flaw.CheersInNextPlace, "leaving", "\"fanfare_short\" of this place is still heard in Band/Second")]
    [InlineData(Flaw.MusicPlaysOn, "leaving", "\"mus_disco_loop\" of this place is still heard in Band/Second")]
    [InlineData(Flaw.NoPlayTime, "leaving", "reports no play time")]
    [InlineData(Flaw.GoneTooSoon, "leaving", "Still in view, this vanishes: Brick")]
    [InlineData(Flaw.TakenAway, "leaving", "Still in view, this vanishes: Brick")]
    [InlineData(Flaw.Leaps, "leaving", "Still in view, this jumps: Brick")]
    [InlineData(Flaw.GetsUp, "leaving", "Still in view, somebody leaves his place: Leo")]
    [InlineData(Flaw.InvitesUnseen, "idle", "nothing that a finger gets at has moved so that a child notices: at most nothing")]
    [InlineData(Flaw.InvitesTooLittle, "idle", "nothing that a finger gets at has moved so that a child notices: at most \"Drum\", by ")]
    [InlineData(Flaw.NeverStopsTalking, "idle", "The place does not stop talking: 12 x one")]
    [InlineData(Flaw.TwoTunes, "idle", "Two tunes are heard at once: disco 1 False and farm 1 False")]
    [InlineData(Flaw.PilesUp, "idle", "Objects pile up")]
    [InlineData(Flaw.OutOfReach, "idle", "\"Cymbal\" answers a finger, but none ever gets at it: it is above the picture")]
    [InlineData(Flaw.TouchedElsewhere, "idle", "\"Leo\" answers a finger, but where it is seen, one means \"Cushion\"")]
    [InlineData(Flaw.Unmoved, "answer", "\"Drum\" is not seen to answer, tapped at <0.5")]
    [InlineData(Flaw.NoResponse, "answer", "\"Brick\" has no answer of its own, tapped at <0.")]
    public void A_flaw_is_found_and_named(Flaw flaw, string trial, string words)
    {
        var fault = Assert.Throws<RoundException>(() => Run(flaw, trial));
        Assert.True(fault.Message.Contains(words), fault.Message);
        Assert.StartsWith($"Band/Drum, trial \"{trial}\", seed 1, at ", fault.Message);
    }

    [Fact]
    public void What_has_been_left_before_a_toy_is_put_aside() => Run(Flaw.Covered, "leaving");

    [Theory]
    [InlineData(Flaw.Ridden)]
    [InlineData(Flaw.Laden)]
    public void What_sits_on_a_toy_does_not_get_the_touches_that_are_for_the_toy(Flaw flaw)
    {
        Band.Register(flaw);
        Trial.Run(new(() => new ShoveRound(), "start 16:9"));
    }

    [Theory]
    [InlineData(Flaw.None)]
    [InlineData(Flaw.Hidden)]
    public void A_slow_hand_that_misses_a_toy_by_a_fingertip_takes_it_and_stays_in_the_place(Flaw flaw)
    {
        Band.Register(flaw);
        Trial.Run(new(() => new ShoveRound(), "start 4:3"));
    }

    [Fact]
    public void With_pictures_there_are_a_storyboard_the_sound_and_the_moment_of_a_failure()
    {
        string folder = Path.Combine(Files.Folder, "pictures");
        Run(Flaw.None, Trial.Pictures, folder);
        Assert.Throws<RoundException>(() => Run(Flaw.TooSmall, "start 4:3", folder));
        Assert.Equal(["Band-Drum-failed-start-4x3.jpg", "Band-Drum.jpg", "Band-Drum.wav"],
            Directory.GetFiles(folder).Select(Path.GetFileName).Order(StringComparer.Ordinal));
    }

    static void Run(Flaw flaw, string trial, string? pictures = null)
    {
        Band.Register(flaw);
        Trial.Run(new(() => new DrumRound(), trial, Pictures: pictures));
    }
}
