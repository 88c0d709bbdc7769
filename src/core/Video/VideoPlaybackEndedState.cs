namespace Quillmark.VideoPlayer;

public enum VideoPlaybackEndedState
{
    /// <summary>Somebody has seen enough.</summary>
    Stopped = 0,

    Completed = 1,

    /// <summary>There was nothing to see.</summary>
    Failed = 2,
}
