namespace Mobbi.SpaceExplorers;

/// <summary>Wraps an object's position around the planet, so that the object always appears at its closest point to the camera.</summary>
public sealed class LoopingPosition : Component
{
    float originX;

    // Updated before all components that read the position.
    protected override int Order => -100;

    protected override void OnCreated() => originX = Transform.Position.X;

    protected override void OnUpdate()
    {
        float x = PlanetLoop.GetNearestRepeat(originX, Camera.GetCameraOf(this).Transform.Position.X);
        if (Transform.Position.X != x) Transform.Position = Transform.Position with { X = x };
    }
}
