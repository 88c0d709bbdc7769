namespace Mobbi.SummerAdventure;

/// <summary>A place to hide at.</summary>
sealed class WO_HidingSpot : AttachPoint
{
    /// <summary>What covers it, if anything does.</summary>
    public WO_Blind? blind;

    /// <summary>Where whoever is found there jumps to.</summary>
    public Transform? jumpSpot;

    public KeyCurve jumpCurve = Utils.JumpCurve;
}
