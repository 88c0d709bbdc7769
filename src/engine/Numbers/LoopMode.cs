namespace Toybox;

/// <summary>Behaviour of a tween that runs more than once.</summary>
public enum LoopMode
{
    /// <summary>Each pass starts again from the start value.</summary>
    Restart,

    /// <summary>The passes run alternately forwards and backwards.</summary>
    PingPong,

    /// <summary>Each pass continues from the previous end value, with the same change.</summary>
    Incremental,
}
