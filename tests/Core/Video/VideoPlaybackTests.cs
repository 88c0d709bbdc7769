using Quillmark.VideoPlayer;
using static Quillmark.VideoPlayer.VideoPlaybackEndedState;

namespace Toybox.Core.Tests;

public sealed class VideoPlaybackTests
{
    readonly TestVideos videos = new();

    [Fact]
    public void Stopped_film_reports_its_progress()
    {
        const float Progress = .25f;
        videos.Service.PlayFullscreen("Films/Long.mp4", videos.RecordEnd);
        World.Simulate(Progress * TestFilm.Seconds - VideoScreen.ClickSeconds);

        VideoScreen.Click(VideoScreen.View.backButton);

        Assert.Equal([(Stopped, "Long.mp4", Progress)], videos.ended);
    }

    [Fact]
    public void Back_button_ends_a_film_only_once()
    {
        videos.Service.PlayFullscreen("Films/Long.mp4", videos.RecordEnd);

        VideoScreen.Click(VideoScreen.View.backButton);
        VideoScreen.Click(VideoScreen.View.backButton);

        Assert.Single(videos.ended);
    }

    [Fact]
    public void Objects_of_a_stopped_film_are_removed()
    {
        videos.Service.PlayFullscreen("Films/Long.mp4", videos.RecordEnd);
        World.Step();
        Assert.NotNull(Scenes.FindObject("Ball"));

        VideoScreen.Click(VideoScreen.View.backButton);

        Assert.Null(Scenes.FindObject("Ball"));
    }

    [Fact]
    public void Second_film_does_not_replace_the_first()
    {
        videos.Service.PlayFullscreen("Films/Long.mp4", videos.RecordEnd);
        World.Simulate(4);

        videos.Service.PlayFullscreen("Films/Other.mp4", static _ => Assert.Fail("Another film is playing."));

        Assert.Equal(4, VideoScreen.FilmTime, .05f);
        VideoScreen.Click(VideoScreen.View.backButton);
        Assert.Equal("Long.mp4", Assert.Single(videos.ended).Film);
    }

    [Fact]
    public void Film_can_be_given_as_an_asset()
    {
        object asset = "Films/Long";
        videos.Service.PlayFullscreen(asset, callback: videos.RecordEnd);

        World.Simulate(TestFilm.Seconds + .1f);

        Assert.Equal([(Completed, "asset", 1)], videos.ended);
    }

    [Fact]
    public void Completed_film_closes_the_video_player()
    {
        videos.Service.PlayFullscreen("Films/Long", videos.RecordEnd);

        World.Simulate(TestFilm.Seconds + .1f);
        Assert.False(VideoScreen.View.Object.IsActive);

        VideoScreen.Click(VideoScreen.View.backButton);
        Assert.Single(videos.ended);
    }

    [Theory]
    [InlineData("Lost")]
    [InlineData("Broken")]
    public void Missing_or_broken_film_ends_immediately(string name)
    {
        videos.Service.PlayFullscreen(name, videos.RecordEnd);
        videos.Service.PlayFullscreen((object)name, callback: videos.RecordEnd);
        new SerializablePlayableVideo { assetVideo = name }.Play(videos.Service, videos.RecordEnd);

        World.Simulate(.1f);

        Assert.Equal([Failed, Failed, Failed], videos.ended.Select(static end => end.State));
        Assert.False(VideoScreen.View.Object.IsActive);
    }
}
