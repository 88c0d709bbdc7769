namespace Toybox;

/// <summary>Curve by which the volume of a sound decreases with its distance.</summary>
public enum RollOff
{
    /// <summary>The volume is inversely proportional to the distance: half as loud at twice the distance.</summary>
    Inverse,

    /// <summary>The volume decreases linearly, to 0 at the maximum distance.</summary>
    Linear,
}
