using Quillmark.StreamingAssets;
using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

public sealed class VideoTests
{
    // Time after which the control buttons react, once they are shown again.
    const float ClickSeconds = .3f;

    readonly VideoPlaybackServiceBuilder builder = new();
    readonly IVideoPlaybackService videos;
    readonly List<string> ended = [];

    public VideoTests()
    {
        World.Start();
        Assets.Register<Film>("Films/Long", static () => new TestFilm());
        Assets.Register<Film>("Broken", static () => new TestFilm { isBroken = true });
        videos = builder.Build();
    }

    sealed class TestFilm : Film
    {
        public bool isBroken;
        SceneObject ball = null!;

        public override float Length => 20;

        protected override void Build()
        {
            if (isBroken) throw new InvalidOperationException("Torn");
            Add<Camera>();
            ball = Add("Ball");
        }

        protected override void Show(float time) => ball.Transform.LocalPosition = new(time, 0, 0);
    }

    static VideoPlaybackView View => Scenes.Persistent.FindAll<VideoPlaybackView>(includeInactive: true)[^1];

    /// <summary>Current playback time of the video, in seconds. In the test video, a ball moves by one unit per second.</summary>
    static float FilmTime => Scenes.FindObject("Ball")!.Transform.LocalPosition.X;

    // Films that are played as an asset have no file name.
    void RecordEnd(VideoPlaybackEndedEventArgs args)
    {
        string film = args.FileName is { Length: > 0 } file ? Path.GetFileName(file) : "asset";
        ended.Add($"{args.State} {film} {args.NormalizedPlayBack:0.00}");
    }

    // Shows the control buttons of the video player, which do not react while they are hidden, and clicks one of them.
    static void Click(UiButton button)
    {
        View.SetUiEnabled(true);
        World.Simulate(ClickSeconds);
        button.Click();
        World.Step();
    }

    [Fact]
    public void Film_plays_once_and_reports_how_it_ended()
    {
        videos.PlayFullscreen("Films/Long.mp4", RecordEnd);
        World.Simulate(4.7f);
        Assert.Equal(4.7f, FilmTime, .05f);

        videos.PlayFullscreen("Films/Other.mp4", static _ => Assert.Fail("Another film is playing."));
        Click(View.backButton);
        Assert.Equal(["Stopped Long.mp4 0.25"], ended);
        Assert.Null(Scenes.FindObject("Ball"));

        Click(View.backButton);
        Assert.Single(ended);
    }

    [Fact]
    public void Film_can_be_given_as_an_asset()
    {
        object asset = "Films/Long";
        videos.PlayFullscreen(asset, callback: RecordEnd);
        World.Simulate(20.1f);
        Assert.Equal(["Completed asset 1.00"], ended);
        Assert.False(View.Object.IsActive);

        Click(View.backButton);
        Assert.Single(ended);
    }

    [Theory]
    [InlineData("Lost")]
    [InlineData("Broken")]
    public void Missing_or_broken_film_ends_immediately(string name)
    {
        videos.PlayFullscreen(name, RecordEnd);
        videos.PlayFullscreen((object)name, callback: RecordEnd);
        new SerializablePlayableVideo { assetVideo = name }.Play(videos, RecordEnd);

        World.Simulate(.1f);

        Assert.Equal(3, ended.Count(line => line.StartsWith("Failed")));
        Assert.False(View.Object.IsActive);
    }

    [Fact]
    public void Fast_forward_skips_and_completes()
    {
        const float SkippedSeconds = 15;
        videos.PlayFullscreen("Films/Long", RecordEnd);
        World.Simulate(1);

        Click(View.fastForwardButton);
        Assert.Equal(1 + ClickSeconds + SkippedSeconds, FilmTime, .05f);

        Click(View.fastForwardButton);
        Assert.Equal("Completed Long 1.00", ended.FirstOrDefault());
        Assert.False(View.Object.IsActive);
    }

    [Fact]
    public void Rewind_stops_at_the_start()
    {
        videos.PlayFullscreen("Films/Long", RecordEnd);
        World.Simulate(1);

        Click(View.rewindButton);

        Assert.Equal(0, FilmTime, .05f);
    }

    [Fact]
    public void Pause_holds_the_film_while_controls_hide()
    {
        videos.PlayFullscreen("Films/Long", RecordEnd);
        World.Simulate(1);
        Assert.Equal(1f, View.controlsGroup.Alpha);
        Assert.True(View.playPauseButton.Object.IsActive);
        Assert.False(View.skipButton.Object.IsActive);

        Click(View.playPauseButton);
        World.Simulate(3);
        Assert.Equal(0f, View.controlsGroup.Alpha);
        Assert.False(View.playPauseButton.Object.IsActive);
        Assert.Equal(1 + ClickSeconds, FilmTime, .05f);

        Click(View.playPauseButton);
        World.Simulate(1);
        Assert.Equal(2 + ClickSeconds, FilmTime, .05f);
    }

    [Fact]
    public void Video_reference_prefers_its_file_to_its_asset()
    {
        int started = 0;
        Play(new());
        Play(new() { streamingAssetVideo = new StreamingAssetReference(), assetVideo = "Films/Long" });
        World.Simulate(.1f);
        Click(View.backButton);
        Play(new() { streamingAssetVideo = new() { relativePath = "Films/Long.mp4" }, assetVideo = "Lost" });
        Click(View.backButton);
        Assert.Equal(2, started);
        Assert.Equal("Stopped asset 0.02", ended[0]);
        Assert.Equal("Stopped Long.mp4 0.02", ended[1]);

        void Play(SerializablePlayableVideo video) => video.Play(videos, RecordEnd, () => started++);
    }

    [Fact]
    public void Builder_reuses_its_service_by_default()
    {
        Assert.Same(videos, builder.Build());

        builder.reuseInstances = false;
        var other = builder.Build();
        Assert.NotSame(videos, other);

        builder.reuseInstances = true;
        Assert.Same(other, builder.Build());
    }

    [Fact]
    public void Touch_ends_a_full_screen_film()
    {
        FullScreenFilm.Play("Films/Long.mp4", RgbaColour.Black);
        World.Simulate(.5f);
        Assert.Equal(.5f, FilmTime, .05f);

        Pointers.Press(0, new(300));
        World.Step();
        World.Step();
        Assert.Null(Scenes.FindObject("Ball"));

        FullScreenFilm.Play("Films/Lost.mp4", RgbaColour.Black);
        World.Step();
        Assert.Null(Scenes.FindObject("Full-screen film"));
    }
}
