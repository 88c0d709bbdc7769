namespace Mobbi.SummerAdventure;

/// <summary>Component for a position in the conga line, on which the player can also drop dancers.</summary>
sealed class CongaLinePosition : AttachPoint
{
    /// <summary>Curve of the dancer's height during a hop to this position, over normalised time.</summary>
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>Next position of the conga line to the right. Null for the last position.</summary>
    public CongaLinePosition? next;
}
