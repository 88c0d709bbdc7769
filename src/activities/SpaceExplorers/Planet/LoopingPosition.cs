namespace Mobbi.SpaceExplorers;

/// <summary>Part of the planet: it is always where the viewer would find it, however often he has been around.</summary>
public sealed class LoopingPosition : Component
{
    float originX;

    // Before whatever asks where it is.
    protected override int Order => -100;

    protected override void OnCreated() => originX = Transform.Position.X;

    protected override void OnUpdate()
    {
        float x = PlanetLoop.NearestRepeat(originX, Camera.For(this).Transform.Position.X);
        if (Transform.Position.X != x) Transform.Position = Transform.Position with { X = x };
    }
}
