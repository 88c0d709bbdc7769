namespace Mobbi.SummerAdventure;

/// <summary>Component for a place at which an animal can hide.</summary>
sealed class WO_HidingSpot : AttachPoint
{
    /// <summary>The bush or rock that covers the place, or null.</summary>
    public WO_Blind? blind;

    /// <summary>Position to which an animal jumps when it is found. Null if it stays where it is.</summary>
    public Transform? jumpSpot;

    public KeyframeCurve jumpCurve = Utils.JumpCurve;
}
