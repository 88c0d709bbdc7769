namespace Mobbi.SpaceExplorers;

/// <summary>Moves an object by whole rounds of the planet to the copy of its position that is nearest to the camera.</summary>
public sealed class LoopingPosition : Component
{
    float originX;

    // Before all components that read the position.
    protected override int Order => -100;

    protected override void OnCreated() => originX = Transform.Position.X;

    protected override void OnUpdate()
    {
        float x = PlanetLoop.NearestRepeat(originX, Camera.For(this).Transform.Position.X);
        if (Transform.Position.X != x) Transform.Position = Transform.Position with { X = x };
    }
}
