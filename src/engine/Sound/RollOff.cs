namespace Toybox;

/// <summary>Distance attenuation curve: how the volume of a sound falls off with its distance from the listener.</summary>
public enum RollOff
{
    /// <summary>Inverse roll-off: half the volume at twice the distance.</summary>
    Inverse,

    /// <summary>Linear roll-off, to silence at the maximum distance.</summary>
    Linear,
}
