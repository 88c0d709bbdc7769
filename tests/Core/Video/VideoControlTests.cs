using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

public sealed class VideoControlTests
{
    readonly TestVideos videos = new();

    [Fact]
    public void Fast_forward_skips_and_completes()
    {
        const float SkippedSeconds = 15;
        videos.Service.PlayFullscreen("Films/Long", videos.RecordEnd);
        World.Simulate(1);

        VideoScreen.Click(VideoScreen.View.fastForwardButton);
        Assert.Equal(1 + VideoScreen.ClickSeconds + SkippedSeconds, VideoScreen.FilmTime, .05f);

        VideoScreen.Click(VideoScreen.View.fastForwardButton);
        Assert.Equal((VideoPlaybackEndedState.Completed, "Long", 1), Assert.Single(videos.ended));
        Assert.False(VideoScreen.View.Object.IsActive);
    }

    [Fact]
    public void Rewind_stops_at_the_start()
    {
        videos.Service.PlayFullscreen("Films/Long", videos.RecordEnd);
        World.Simulate(1);

        VideoScreen.Click(VideoScreen.View.rewindButton);

        Assert.Equal(0, VideoScreen.FilmTime, .05f);
    }

    [Fact]
    public void Pause_holds_the_film_while_controls_hide()
    {
        videos.Service.PlayFullscreen("Films/Long", videos.RecordEnd);
        World.Simulate(1);
        Assert.Equal(1f, VideoScreen.View.controlsGroup.Alpha);
        Assert.True(VideoScreen.View.playPauseButton.Object.IsActive);
        Assert.False(VideoScreen.View.skipButton.Object.IsActive);

        VideoScreen.Click(VideoScreen.View.playPauseButton);
        World.Simulate(3);
        Assert.Equal(0f, VideoScreen.View.controlsGroup.Alpha);
        Assert.False(VideoScreen.View.playPauseButton.Object.IsActive);
        Assert.Equal(1 + VideoScreen.ClickSeconds, VideoScreen.FilmTime, .05f);

        VideoScreen.Click(VideoScreen.View.playPauseButton);
        World.Simulate(1);
        Assert.Equal(2 + VideoScreen.ClickSeconds, VideoScreen.FilmTime, .05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rapid_taps_show_the_hidden_controls(bool isOnHiddenButton)
    {
        Vector2 position = isOnHiddenButton ? new(70, Screen.Height - 70) : Screen.Size / 2;
        videos.Service.PlayFullscreen("Films/Long", videos.RecordEnd);
        World.Simulate(3);
        Assert.False(VideoScreen.View.controlsGroup.IsInteractable);

        for (int i = 0; i < 2; i++)
        {
            Pointers.Press(0, position);
            World.Simulate(.05f);
            Pointers.Release(0);
            World.Simulate(.15f);
        }

        Assert.True(VideoScreen.View.controlsGroup.IsInteractable);
        Assert.Empty(videos.ended);
    }
}
