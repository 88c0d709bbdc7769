using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Component that makes all props of the gravity sub-scene fall to the ground, and finds free positions for them there.</summary>
public sealed class GravityPropController : Component
{
    /// <summary>Width that an astronaut occupies on the ground, in units. Props do not land there.</summary>
    const float AstronautWidth = 1.2f;

    public List<GravityProp> gravityProps = [];

    public void UpdateGravity(GravityState state) => gravityProps.ForEach(prop => prop.SetGravity(state));

    /// <summary>
    /// Returns the x coordinate at which a prop lands under high gravity: as close as possible to its current position, but neither on
    /// another prop nor on an astronaut.
    /// </summary>
    public float FindLandingX(GravityProp prop)
    {
        float currentX = ClampToView(prop.Transform.Position.X);
        var obstacles = GetObstacles(prop);
        var positionsBesideObstacles = obstacles.SelectMany(static obstacle => obstacle.PositionsBeside).Where(x => ClampToView(x) == x);
        float[] freePositions = [.. positionsBesideObstacles.Prepend(currentX).Where(IsFree)];
        return freePositions.Length == 0 ? currentX : freePositions.MinBy(x => MathF.Abs(x - currentX));

        bool IsFree(float x) => obstacles.TrueForAll(obstacle => obstacle.IsFree(x));

        float ClampToView(float x) =>
            Camera.GetCameraOf(prop).ClampToView(prop.Transform.Position with { X = x }, GravityProp.EdgeMargin).X;
    }

    /// <summary>Returns the landed props and the astronauts, which the given prop must not hit.</summary>
    List<GroundObstacle> GetObstacles(GravityProp prop)
    {
        List<GroundObstacle> obstacles = [];
        foreach (var other in gravityProps)
        {
            if (other != prop && other.LandingX is { } landingX) obstacles.Add(new(landingX, (prop.Width + other.Width) / 2));
        }
        foreach (var astronaut in SceneController_ZGRV.Instance.astronauts)
            obstacles.Add(new(astronaut.Transform.Position.X, (prop.Width + AstronautWidth) / 2));
        return obstacles;
    }

    /// <summary>Makes all props fall to the ground under high gravity.</summary>
    public void TriggerHeavyGravityopFall()
    {
        gravityProps.ForEach(static prop => prop.HeavyGravityPropFall());
        Sound.PlayIfIdle(SFX.spsh_rocks_fall);
    }
}
