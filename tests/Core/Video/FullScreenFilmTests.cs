using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

public sealed class FullScreenFilmTests
{
    [Fact]
    public void Touch_ends_a_full_screen_film()
    {
        World.Start();
        Assets.Register<Film>("Films/Long", static () => new TestFilm());
        FullScreenFilm.Play("Films/Long.mp4", RgbaColour.Black);
        World.Simulate(.5f);
        Assert.Equal(.5f, VideoScreen.FilmTime, .05f);

        Pointers.Press(0, new(300));
        World.Step();
        World.Step();
        Assert.Null(Scenes.FindObject("Ball"));

        FullScreenFilm.Play("Films/Lost.mp4", RgbaColour.Black);
        World.Step();
        Assert.Null(Scenes.FindObject("Full-screen film"));
    }
}
