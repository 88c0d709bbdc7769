namespace Quillmark.VideoPlayer;

public class VideoPlaybackEndedEventArgs(VideoPlaybackEndedState state, string fileName, float normalizedPlayBack)
{
    public VideoPlaybackEndedState State => state;

    /// <summary>The path that was asked for; a clip has none.</summary>
    public string FileName => fileName;

    /// <summary>How much has been seen: 0 to 1.</summary>
    public float NormalizedPlayBack => normalizedPlayBack;
}
