namespace Quillmark.VideoPlayer;

/// <summary>Plays films over the whole screen and reports how they ended. A request is ignored while another film is playing.</summary>
public interface IVideoPlaybackService
{
    /// <summary>Plays a packaged film file.</summary>
    /// <param name="url">Path of the file.</param>
    void PlayFullscreen(string? url, Action<VideoPlaybackEndedEventArgs>? callback = null);

    /// <summary>Plays a film asset.</summary>
    /// <param name="key">Name of the asset.</param>
    /// <param name="releaseAfter">Releases the asset after the film.</param>
    void PlayFullscreen(object? key, bool releaseAfter = true, Action<VideoPlaybackEndedEventArgs>? callback = null);

    void SetUIMode(VideoPlaybackView.UIMode uiMode);
}
