namespace Mobbi.SummerAdventure;

/// <summary>Position in the conga line. The player can also drop dancers here.</summary>
sealed class CongaLinePosition : AttachPoint
{
    /// <summary>Height of a dancer that hops to this position, over normalised time (0 to 1).</summary>
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>Next position to the right, or null for the last one.</summary>
    public CongaLinePosition? next;
}
