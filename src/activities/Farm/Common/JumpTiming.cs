namespace Mobbi.Farm;

/// <summary>Timing of a jump, in seconds.</summary>
/// <param name="TakeOff">Delay from the start of the animation until the feet leave the ground.</param>
/// <param name="Flight">Time from take-off to landing.</param>
public readonly record struct JumpTiming(float TakeOff, float Flight)
{
    public float Duration => TakeOff + Flight;
}
