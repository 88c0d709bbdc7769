namespace Mobbi.SummerAdventure;

/// <summary>Attach point at which an animal can hide from the player.</summary>
sealed class WO_HidingSpot : AttachPoint
{
    /// <summary>Bush or rock that covers the hiding spot, or null.</summary>
    public WO_Blind? blind;

    /// <summary>Position to which an animal jumps when it is found. Null if it stays where it is.</summary>
    public Transform? jumpSpot;

    public KeyframeCurve jumpCurve = Utils.JumpCurve;
}
