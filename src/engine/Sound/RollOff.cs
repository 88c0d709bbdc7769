namespace Toybox;

/// <summary>How a sound fades with the distance.</summary>
public enum RollOff
{
    /// <summary>Half as loud at twice the distance.</summary>
    Natural,

    /// <summary>Evenly down to nothing at the greatest distance.</summary>
    Even,
}
