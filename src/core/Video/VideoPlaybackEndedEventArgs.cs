namespace Quillmark.VideoPlayer;

/// <summary>Tells how a video played by an <see cref="IVideoPlaybackService"/> ended.</summary>
public class VideoPlaybackEndedEventArgs(VideoPlaybackEndedState state, string fileName, float normalizedPlayBack)
{
    public VideoPlaybackEndedState State => state;

    /// <summary>Path of the video file, or an empty string if an asset was played.</summary>
    public string FileName => fileName;

    /// <summary>Progress at which the video ended, from 0 to 1.</summary>
    public float NormalizedPlayBack => normalizedPlayBack;
}
