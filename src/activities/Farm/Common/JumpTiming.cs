namespace Mobbi.Farm;

/// <summary>Timing of a jump, in seconds.</summary>
/// <param name="TakeOff">Delay between the start of the animation and the moment when the feet leave the ground.</param>
/// <param name="Flight">Duration between take-off and landing.</param>
public readonly record struct JumpTiming(float TakeOff, float Flight)
{
    public float Duration => TakeOff + Flight;
}
