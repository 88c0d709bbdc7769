namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component that wraps the position of an object around the planet, so that the object is always as near to the camera as possible.
/// </summary>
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
