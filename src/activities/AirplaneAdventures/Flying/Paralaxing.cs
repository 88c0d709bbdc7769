namespace Mobbi.AirplaneAdventures;

/// <summary>A row of land that goes by as the plane flies.</summary>
public sealed class Paralaxing : ParallaxingRow
{
    public ParalaxingTarget paralaxingTarget = null!;

    public override float Speed => paralaxingTarget.Velocity;
}
