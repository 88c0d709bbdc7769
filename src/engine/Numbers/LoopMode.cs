namespace Toybox;

/// <summary>How a glide goes on when it runs more than once.</summary>
public enum LoopMode
{
    /// <summary>From the start again.</summary>
    Restart,

    /// <summary>Back the way it came, then there again.</summary>
    PingPong,

    /// <summary>From where it has arrived, just as far again.</summary>
    Incremental,
}
