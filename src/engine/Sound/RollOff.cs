namespace Toybox;

/// <summary>Attenuation curve: determines how the volume of a sound falls off with its distance.</summary>
public enum RollOff
{
    /// <summary>The volume is inversely proportional to the distance: half as loud at twice the distance.</summary>
    Inverse,

    /// <summary>The volume decreases linearly, to 0 at the maximum distance.</summary>
    Linear,
}
