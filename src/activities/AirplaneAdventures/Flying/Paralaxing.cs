namespace Mobbi.AirplaneAdventures;

/// <summary>A row of land that goes by as the plane flies.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public ParalaxingTarget paralaxingTarget = null!;

    public override float Speed => paralaxingTarget.Velocity;
}
