namespace Toybox;

/// <summary>How a sound fades with the distance.</summary>
public enum RollOff
{
    /// <summary>Half as loud at twice the distance.</summary>
    Inverse,

    /// <summary>Evenly down to nothing at the greatest distance.</summary>
    Linear,
}
