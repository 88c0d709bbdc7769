using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

public sealed class VideoPlaybackTests
{
    readonly TestVideos videos = new();

    [Fact]
    public void Film_plays_once_and_reports_how_it_ended()
    {
        videos.Service.PlayFullscreen("Films/Long.mp4", videos.RecordEnd);
        World.Simulate(4.7f);
        Assert.Equal(4.7f, VideoScreen.FilmTime, .05f);

        videos.Service.PlayFullscreen("Films/Other.mp4", static _ => Assert.Fail("Another film is playing."));
        VideoScreen.Click(VideoScreen.View.backButton);
        Assert.Equal(["Stopped Long.mp4 0.25"], videos.ended);
        Assert.Null(Scenes.FindObject("Ball"));

        VideoScreen.Click(VideoScreen.View.backButton);
        Assert.Single(videos.ended);
    }

    [Fact]
    public void Film_can_be_given_as_an_asset()
    {
        object asset = "Films/Long";
        videos.Service.PlayFullscreen(asset, callback: videos.RecordEnd);
        World.Simulate(20.1f);
        Assert.Equal(["Completed asset 1.00"], videos.ended);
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

        Assert.Equal(3, videos.ended.Count(line => line.StartsWith("Failed")));
        Assert.False(VideoScreen.View.Object.IsActive);
    }
}
