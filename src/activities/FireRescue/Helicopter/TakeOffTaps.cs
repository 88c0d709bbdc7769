namespace Mobbi.FireRescue;

/// <summary>Counts taps on the rotor of the grounded helicopter. The third tap triggers take-off.</summary>
sealed class TakeOffTaps
{
    /// <summary>Number of rotor taps needed for take-off.</summary>
    const int tapTakeOffAmount = 3;

    // Number of taps plus 1. The strength of a hop is proportional to it, and must not be 0 before the first tap.
    float tapCount = 1;

    public bool AreEnough => tapCount > tapTakeOffAmount;

    /// <summary>Strength of the helicopter's next hop. Increases with each tap on the rotor.</summary>
    public float Strength => tapCount / tapTakeOffAmount;

    public void Add() => tapCount++;

    /// <summary>Replaces the tap count with an equivalent for a flick of the rotor. A fast flick is enough for take-off.</summary>
    /// <param name="speed">Flick speed, as a multiple of the rotor's speed.</param>
    public void ReplaceWithFlick(float speed)
    {
        const float MediumSpeed = 1;
        const float HighSpeed = 1.6f;
        if (speed <= MediumSpeed) tapCount = 1;
        else if (speed <= HighSpeed) tapCount = 2;
        else tapCount = tapTakeOffAmount + 1;
    }

    public void Reset() => tapCount = 1;
}
