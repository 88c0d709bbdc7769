namespace Mobbi.SummerAdventure;

/// <summary>One place of the dancing line. Somebody may be dropped there.</summary>
sealed class CongaLinePosition : AttachPoint
{
    /// <summary>The way of a hop onto it, from 0 to 1.</summary>
    public KeyCurve jumpCurve = Utils.JumpCurve;

    /// <summary>The last one has none.</summary>
    public CongaLinePosition? next;
}
