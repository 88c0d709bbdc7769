namespace Quillmark.VideoPlayer;

/// <summary>Shows a film over everything else, and tells how that ended. While one runs, others are not begun.</summary>
public interface IVideoPlaybackService
{
    /// <param name="url">The path of a packaged file.</param>
    void PlayFullscreen(string? url, Action<VideoPlaybackEndedEventArgs>? callback = null);

    /// <param name="key">The name of a film among the assets.</param>
    /// <param name="releaseAfter">Lets go of the film when it is over.</param>
    void PlayFullscreen(object? key, bool releaseAfter = true, Action<VideoPlaybackEndedEventArgs>? callback = null);

    void SetUIMode(VideoPlaybackView.UIMode uiMode);
}
