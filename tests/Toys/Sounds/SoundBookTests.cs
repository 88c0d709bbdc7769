using Mobbi;
using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundBookTests
{
    enum AudioId { Door_Open, DrillLoop, Hum }

    const string Jig = """
        tempo 120
        part melody marimba 0.9
        section A
        chords | C | G |
        melody | c e g e | d g d . |
        play A
        """;

    static int silenced;

    static readonly SoundBook book = new("shed")
    {
        ClaimedWords = "woodshed",
        Recipes =
        [
            new("door", Loudness: -27, static _ => Oscillator.WarmSine(seconds: 1.5, 440, overtones: .5)),
            SoundRecipe.Alias("natter", "laugh"),
        ],
        Tunes = { ["jig"] = Jig },
        Events = { ["shed_hush"] = _ => silenced++ },
    };

    public SoundBookTests()
    {
        World.Start();
        book.Install();
    }

    sealed class ShedScene : SubScene
    {
        protected override void Build() => new SoundBank(this, book, $"Sounds {RowIndex}").WithIds<AudioId>().MapLoop(nameof(AudioId.Hum));
    }

    sealed class ShedsActivity : ActivityScene
    {
        protected override void Build() { }
    }

    [Fact]
    public void Sound_book_handles_its_own_names_and_uses_the_shared_recipes_for_others()
    {
        Assert.Same(book.Recipes[0], RecipeBook.Find(new("shed/door_open")));
        Assert.Same(book.Recipes[0], RecipeBook.Find(new("sfx_woodshed_door")));
        Assert.Equal("DoorSounds.Door", RecipeBook.Find(new("door_open")).Title);
        Assert.Equal("SplashSounds.Splash", RecipeBook.Find(new("shed/splash")).Title);
        Assert.Equal(SoundKind.Voice, book.GetClip("natter").Kind);
    }

    [Fact]
    public void Length_of_shared_sounds_is_known_before_they_are_synthesised()
    {
        Assert.NotNull(book.GetClip("footsteps_cow").ExpectedSeconds);
        Assert.Null(book.GetClip("door_open").ExpectedSeconds);
    }

    [Fact]
    public void Sound_book_has_its_own_tunes()
    {
        Assert.Equal(4, book.GetClip("mus_jig_loop").Seconds, .1);
        Assert.Equal("sea", TuneCatalogue.FindTune(new("shed/mus_sea_loop")));
        Assert.Equal("farm", TuneCatalogue.FindTune(new("mus_jig_loop")));
    }

    [Fact]
    public void Sound_book_handles_its_own_events()
    {
        Sound.RaiseEvent("shed_hush");
        Assert.Equal(1, silenced);
    }

    [Fact]
    public void Sound_bank_is_silent_after_its_scene_was_left_and_plays_again_after_a_return()
    {
        PlaySet.Register("Sheds", static () => new ShedsActivity(),
            ("One", static () => new ShedScene()), ("Two", static () => new ShedScene()), ("Three", static () => new ShedScene()));
        var play = PlaySession.Open("Sheds").Wait(2);
        var bank = play.Find<AudioSourceAsset>("Sounds 0");
        Assert.Equal(1.5, bank.Play(AudioId.Door_Open), .1);
        bank.Play(AudioId.Hum);
        bank.Play(AudioId.DrillLoop);
        play.Wait(12);
        SoundSource[] loops = [bank.GetAudioSource("Hum")!, bank.GetAudioSource("DrillLoop")!];
        Assert.All(loops, loop => Assert.True(loop.IsPlaying));

        play.Tap("Right arrow").Wait(3);
        Assert.All(loops, loop => Assert.False(loop.IsPlaying));
        Assert.Equal(0, bank.Play(AudioId.Hum));
        Assert.Equal(0, bank.Play(3));

        play.Tap("Left arrow").Wait(3);
        bank.Play(AudioId.Hum);
        bank.StopAll(1);
        bank.Play(AudioId.Hum);
        play.Wait(2);
        Assert.True(loops[0].IsPlaying);
    }
}
