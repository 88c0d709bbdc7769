using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundBookTests
{
    readonly SoundBook book = ShedSounds.book;

    public SoundBookTests()
    {
        World.Start();
        book.Install();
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
        Assert.Equal(1, ShedSounds.silenced);
    }
}
