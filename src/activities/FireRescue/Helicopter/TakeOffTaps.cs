namespace Mobbi.FireRescue;

/// <summary>Counts the player's taps on the rotor of the grounded helicopter. After the third tap, the helicopter can take off.</summary>
sealed class TakeOffTaps
{
    /// <summary>Number of taps on the rotor that make the helicopter take off.</summary>
    const int tapTakeOffAmount = 3;

    // Number of taps plus 1. The strength of a hop is proportional to it, and must not be 0 before the first tap.
    float tapCount = 1;

    public bool AreEnough => tapCount > tapTakeOffAmount;

    /// <summary>Strength of the helicopter's next hop, which increases with each tap on the rotor.</summary>
    public float Strength => tapCount / tapTakeOffAmount;

    public void Add() => tapCount++;

    /// <summary>Sets the number of taps according to the speed of a flick of the rotor. A fast flick is enough for a take-off.</summary>
    /// <param name="speed">Speed of the flick, as a multiplier of the rotor's speed.</param>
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
