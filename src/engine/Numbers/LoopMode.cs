namespace Toybox;

/// <summary>How a tween repeats.</summary>
public enum LoopMode
{
    /// <summary>Each repetition starts again from the start value.</summary>
    Restart,

    /// <summary>Plays alternately forwards and backwards.</summary>
    PingPong,

    /// <summary>Each repetition starts at the end value of the previous one, and adds the same change again.</summary>
    Incremental,
}
