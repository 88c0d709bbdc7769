using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>Test setup for the video service, with two films: "Films/Long" is 20 seconds long, and "Broken" fails to start.</summary>
sealed class TestVideos
{
    /// <summary>File name, result and progress of each film that has ended.</summary>
    public readonly List<string> ended = [];

    public TestVideos()
    {
        World.Start();
        Assets.Register<Film>("Films/Long", static () => new TestFilm());
        Assets.Register<Film>("Broken", static () => new TestFilm { isBroken = true });
        Service = Builder.Build();
    }

    public VideoPlaybackServiceBuilder Builder { get; } = new();

    public IVideoPlaybackService Service { get; }

    /// <summary>Records the end of a film. Films that are played as an asset have no file name.</summary>
    public void RecordEnd(VideoPlaybackEndedEventArgs args)
    {
        string film = args.FileName is { Length: > 0 } file ? Path.GetFileName(file) : "asset";
        ended.Add($"{args.State} {film} {args.NormalizedPlayBack:0.00}");
    }
}
