namespace Quillmark.VideoPlayer;

/// <summary>Result of a video that was played with an <see cref="IVideoPlaybackService"/>.</summary>
public class VideoPlaybackEndedEventArgs(VideoPlaybackEndedState state, string fileName, float normalizedPlayBack)
{
    public VideoPlaybackEndedState State => state;

    /// <summary>Path of the video file. Empty if an asset was played.</summary>
    public string FileName => fileName;

    /// <summary>Fraction of the video that was played, from 0 to 1.</summary>
    public float NormalizedPlayBack => normalizedPlayBack;
}
