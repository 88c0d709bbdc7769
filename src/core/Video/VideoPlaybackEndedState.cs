namespace Quillmark.VideoPlayer;

/// <summary>Reason why the playback of a video has ended.</summary>
public enum VideoPlaybackEndedState
{
    /// <summary>The player ended the video early.</summary>
    Stopped = 0,

    Completed = 1,

    /// <summary>The video could not be loaded.</summary>
    Failed = 2,
}
