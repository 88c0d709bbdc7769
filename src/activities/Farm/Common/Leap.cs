namespace Mobbi.Farm;

/// <summary>Timing of a jump, in seconds.</summary>
/// <param name="TakeOff">From the start of the animation until the feet leave the ground.</param>
/// <param name="Flight">Time in the air.</param>
public readonly record struct Leap(float TakeOff, float Flight)
{
    public float Seconds => TakeOff + Flight;
}
