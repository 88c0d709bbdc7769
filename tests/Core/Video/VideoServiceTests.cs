using Quillmark.StreamingAssets;
using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

public sealed class VideoServiceTests
{
    readonly TestVideos videos = new();

    // Number of films that have started.
    int started;

    [Fact]
    public void Builder_reuses_its_service_by_default()
    {
        Assert.Same(videos.Service, videos.Builder.Build());

        videos.Builder.reuseInstances = false;
        var other = videos.Builder.Build();
        Assert.NotSame(videos.Service, other);

        videos.Builder.reuseInstances = true;
        Assert.Same(other, videos.Builder.Build());
    }

    [Fact]
    public void Video_reference_prefers_its_file_to_its_asset()
    {
        Play(new() { streamingAssetVideo = new() { relativePath = "Films/Long.mp4" }, assetVideo = "Lost" });
        VideoScreen.Click(VideoScreen.View.backButton);

        Assert.Equal(1, started);
        Assert.Equal([(VideoPlaybackEndedState.Stopped, "Long.mp4", .015)], videos.ended);
    }

    [Fact]
    public void Video_reference_with_an_empty_file_plays_its_asset()
    {
        Play(new() { streamingAssetVideo = new StreamingAssetReference(), assetVideo = "Films/Long" });
        World.Simulate(.1f);
        VideoScreen.Click(VideoScreen.View.backButton);

        Assert.Equal(1, started);
        Assert.Equal([(VideoPlaybackEndedState.Stopped, "asset", .02)], videos.ended);
    }

    [Fact]
    public void Empty_video_reference_does_not_start()
    {
        Play(new());

        Assert.Equal(0, started);
    }

    void Play(SerializablePlayableVideo video) => video.Play(videos.Service, videos.RecordEnd, () => started++);
}
