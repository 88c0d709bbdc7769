using Quillmark.VideoPlayer;

namespace Toybox.Core.Tests;

/// <summary>Video service with a film of 20 seconds named "Films/Long" and a film that fails to start, named "Broken".</summary>
sealed class TestVideos
{
    /// <summary>Descriptions of how the films ended, with their file name and progress.</summary>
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

    /// <summary>Callback for the end of a film. Films that are played as an asset have no file name.</summary>
    public void RecordEnd(VideoPlaybackEndedEventArgs args)
    {
        string film = args.FileName is { Length: > 0 } file ? Path.GetFileName(file) : "asset";
        ended.Add($"{args.State} {film} {args.NormalizedPlayBack:0.00}");
    }
}
