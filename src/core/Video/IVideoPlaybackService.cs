namespace Quillmark.VideoPlayer;

/// <summary>
/// Service that plays full-screen videos and reports how they ended. A request is ignored while another video is playing.
/// </summary>
public interface IVideoPlaybackService
{
    /// <summary>Plays a packaged video file in full screen.</summary>
    /// <param name="url">Path of the file.</param>
    void PlayFullscreen(string? url, Action<VideoPlaybackEndedEventArgs>? callback = null);

    /// <summary>Plays a video asset in full screen.</summary>
    /// <param name="key">Name of the asset.</param>
    /// <param name="releaseAfter">Whether the asset is released after the video has ended.</param>
    void PlayFullscreen(object? key, bool releaseAfter = true, Action<VideoPlaybackEndedEventArgs>? callback = null);

    void SetUIMode(VideoPlaybackView.UIMode uiMode);
}
