namespace Mobbi.SoundsOfSummer.Tests;

public sealed class ReefTests
{
    readonly PlaySession play;

    public ReefTests()
    {
        SoundsOfSummerSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SoundsOfSummer/Reef")).Wait(2);
        WaitForTurn();
    }

    static SequenceManager_UNDE Song => SceneController_UNDE.Instance.sequenceManager;

    [Fact]
    public void A_wrong_note_starts_the_same_song_again()
    {
        SequenceCreature_UNDE[] song = [.. Song.GivenSequence];
        play.Tap(song[0].Name!).Wait(.3f).Tap(song[0].Name!).Wait(.3f);
        Assert.Null(Song.NextCreature);
        Assert.True(Sound.IsPlaying(Audio_SoundsOfSummer.SFX.sosu_sequence_wrong));

        WaitForTurn();
        Assert.Equal(song[0], Song.NextCreature);
        Assert.Equal(0, Song.CurrentLevel);
        Assert.Equal(song, Song.GivenSequence);
    }

    [Fact]
    public void Songs_grow_from_two_notes_to_seven_and_three_more_creatures_join_in()
    {
        List<(int Notes, int Waiting)> songs = [];
        while (songs.Count < 10)
        {
            songs.Add((Song.GivenSequence.Count, Song.additionalCreatures.Count));
            RepeatSong();
            WaitForTurn();
        }
        Assert.Equal([(2, 3), (3, 3), (3, 2), (4, 1), (4, 1), (4, 0), (5, 0), (6, 0), (7, 0), (7, 0)], songs);
    }

    [Fact]
    public void Leaving_while_a_creature_joins_in_moves_the_creature_to_its_place()
    {
        RepeatSong();
        WaitForTurn();
        RepeatSong();
        play.WaitUntil(static () => Song.additionalCreatures.Count == 2).Wait(1);
        var guest = Song.GivenSequence.Single(static singer => singer.creatureMovement is not null).creatureMovement!;

        SceneController_UNDE.Instance.HandleTransitionAway();
        play.Wait(.5f);
        SceneController_UNDE.Instance.HandleTransitionIn();

        Assert.Equal(guest.targetPosition, guest.Transform.LocalPosition);
        Assert.Equal(guest.targetRotation.Y, guest.rotationObject.LocalEulerAngles.Y.Wrapped(360), .1f);
    }

    void WaitForTurn() => play.WaitUntil(static () => Song.NextCreature is not null);

    /// <summary>Taps all sea creatures in the order in which they sang.</summary>
    static void RepeatSong()
    {
        foreach (var singer in Song.GivenSequence.ToArray()) Song.Pressed(singer);
    }
}
