namespace Quillmark.VideoPlayer;

/// <summary>Plays full-screen videos and reports how they ended. Requests are ignored while another video is playing.</summary>
public interface IVideoPlaybackService
{
    /// <summary>Plays a packaged video file in full screen.</summary>
    /// <param name="url">Path of the video file.</param>
    void PlayFullscreen(string? url, Action<VideoPlaybackEndedEventArgs>? callback = null);

    /// <summary>Plays a video asset in full screen.</summary>
    /// <param name="key">Name of the asset.</param>
    /// <param name="releaseAfter">Whether to release the asset after the video has ended.</param>
    void PlayFullscreen(object? key, bool releaseAfter = true, Action<VideoPlaybackEndedEventArgs>? callback = null);

    void SetUIMode(VideoPlaybackView.UIMode uiMode);
}
