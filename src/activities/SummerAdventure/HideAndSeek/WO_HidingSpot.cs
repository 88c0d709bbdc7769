namespace Mobbi.SummerAdventure;

/// <summary>Hiding spot for an animal.</summary>
sealed class WO_HidingSpot : AttachPoint
{
    /// <summary>Bush or rock in front of the hiding spot, or null if there is none.</summary>
    public WO_Blind? blind;

    /// <summary>Landing spot for an animal that jumps out when it is found. Null if it stays where it is.</summary>
    public Transform? jumpSpot;

    public KeyframeCurve jumpCurve = Utils.JumpCurve;
}
