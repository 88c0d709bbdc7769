namespace Toybox;

/// <summary>How a tween continues when it runs more than once.</summary>
public enum LoopMode
{
    /// <summary>Starts again from the start value.</summary>
    Restart,

    /// <summary>Runs forwards and backwards in turn.</summary>
    PingPong,

    /// <summary>Continues from the end value, by the same difference again.</summary>
    Incremental,
}
