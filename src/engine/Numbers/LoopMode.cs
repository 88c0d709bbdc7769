namespace Toybox;

/// <summary>Loop mode of a tween, which determines how it repeats.</summary>
public enum LoopMode
{
    /// <summary>Each repetition restarts from the start value.</summary>
    Restart,

    /// <summary>Alternates between playing forwards and backwards.</summary>
    PingPong,

    /// <summary>Each repetition continues from the end value of the previous one, and adds the same change again.</summary>
    Incremental,
}
