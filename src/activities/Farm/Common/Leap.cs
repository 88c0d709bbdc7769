namespace Mobbi.Farm;

/// <summary>The seconds of a jump: until the feet leave the ground, and in the air.</summary>
public readonly record struct Leap(float TakeOff, float Flight)
{
    public float Seconds => TakeOff + Flight;
}
