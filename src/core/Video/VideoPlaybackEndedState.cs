namespace Quillmark.VideoPlayer;

/// <summary>How the playback of a film ended.</summary>
public enum VideoPlaybackEndedState
{
    /// <summary>The player ended the film early.</summary>
    Stopped = 0,

    Completed = 1,

    /// <summary>The film could not be loaded.</summary>
    Failed = 2,
}
