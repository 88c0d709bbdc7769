namespace Mobbi.AirplaneAdventures;

/// <summary>Parallax layer of landscape tiles that scrolls in proportion to the speed of the plane.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public ParalaxingTarget paralaxingTarget = null!;

    public override float Speed => paralaxingTarget.Velocity;
}
