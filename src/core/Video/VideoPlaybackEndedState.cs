namespace Quillmark.VideoPlayer;

/// <summary>Reason why video playback ended.</summary>
public enum VideoPlaybackEndedState
{
    /// <summary>The video was closed or skipped before its end, or replaced by another one while it was paused.</summary>
    Stopped = 0,

    Completed = 1,

    /// <summary>The video could not be loaded.</summary>
    Failed = 2,
}
