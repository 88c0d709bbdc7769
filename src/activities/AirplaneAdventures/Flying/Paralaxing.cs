namespace Mobbi.AirplaneAdventures;

/// <summary>Parallax layer of landscape tiles, which scrolls in proportion to the plane's speed.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public ParalaxingTarget paralaxingTarget = null!;

    public override float Speed => paralaxingTarget.Velocity;
}
