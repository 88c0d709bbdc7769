namespace Toybox;

/// <summary>Curve by which the volume of a sound decreases with distance.</summary>
public enum RollOff
{
    /// <summary>Volume in inverse proportion to the distance: half as loud at twice the distance.</summary>
    Inverse,

    /// <summary>Volume that decreases evenly to 0 at the maximum distance.</summary>
    Linear,
}
