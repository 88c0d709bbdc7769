using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>Test fixture for the video service, with two films: "Films/Long" is 20 seconds long, and "Broken" fails to start.</summary>
sealed class TestVideos
{
    /// <summary>
    /// Result, file name and progress of each film that has ended. The progress is from 0 to 1, rounded to three decimal places. The name
    /// of a film that is played as an asset is "asset".
    /// </summary>
    public readonly List<(VideoPlaybackEndedState State, string Film, double Progress)> ended = [];

    public TestVideos()
    {
        World.Start();
        Assets.Register<Film>("Films/Long", static () => new TestFilm());
        Assets.Register<Film>("Broken", static () => new TestFilm { isBroken = true });
        Service = Builder.Build();
    }

    public VideoPlaybackServiceBuilder Builder { get; } = new();

    public IVideoPlaybackService Service { get; }

    /// <summary>Callback that records the end of a film.</summary>
    public void RecordEnd(VideoPlaybackEndedEventArgs args)
    {
        string film = args.FileName is { Length: > 0 } file ? Path.GetFileName(file) : "asset";
        ended.Add((args.State, film, Math.Round(args.NormalizedPlayBack, 3)));
    }
}
