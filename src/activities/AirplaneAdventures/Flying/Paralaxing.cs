namespace Mobbi.AirplaneAdventures;

/// <summary>A row of landscape tiles that scrolls in proportion to the speed of the plane, for a parallax effect.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public ParalaxingTarget paralaxingTarget = null!;

    public override float Speed => paralaxingTarget.Velocity;
}
