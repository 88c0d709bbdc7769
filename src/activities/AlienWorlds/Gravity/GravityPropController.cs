using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Drops the props of the gravity sub-scene to the ground, and finds free spots for them there.</summary>
public sealed class GravityPropController : Component
{
    /// <summary>Width of the ground that an astronaut occupies, in units. Props do not land there.</summary>
    const float AstronautWidth = 1.2f;

    public List<GravityProp> gravityProps = [];

    public void UpdateGravity(GravityState state) => gravityProps.ForEach(prop => prop.SetGravity(state));

    /// <summary>
    /// Returns the x coordinate where a prop lands after a hop or under high gravity: as close as possible to its current position, while
    /// avoiding other props and the astronauts. If there is no free spot, returns the one that overlaps them least.
    /// </summary>
    public float FindLandingX(GravityProp prop)
    {
        float currentX = ClampToView(prop.Transform.Position.X);
        var obstacles = GetObstacles(prop);
        var positionsBesideObstacles = obstacles.SelectMany(static obstacle => obstacle.PositionsBeside).Where(x => ClampToView(x) == x);
        float[] positions = [.. positionsBesideObstacles.Prepend(currentX)];
        float[] freePositions = [.. positions.Where(IsFree)];
        if (freePositions.Length == 0) return positions.MaxBy(x => obstacles.Min(obstacle => obstacle.GetClearance(x)));
        return freePositions.MinBy(x => MathF.Abs(x - currentX));

        bool IsFree(float x) => obstacles.TrueForAll(obstacle => obstacle.IsFree(x));

        float ClampToView(float x) =>
            Camera.GetCameraOf(prop).ClampToView(prop.Transform.Position with { X = x }, GravityProp.EdgeMargin).X;
    }

    /// <summary>Returns the obstacles for a landing prop: the other landed props and the astronauts.</summary>
    List<GroundObstacle> GetObstacles(GravityProp prop)
    {
        List<GroundObstacle> obstacles = [];
        foreach (var other in gravityProps)
        {
            if (other != prop && other.LandingX is { } landingX) obstacles.Add(new(landingX, (prop.Width + other.OccupiedWidth) / 2));
        }
        foreach (var astronaut in SceneController_ZGRV.Instance.astronauts)
            obstacles.Add(new(astronaut.Transform.Position.X, (prop.Width + AstronautWidth) / 2));
        return obstacles;
    }

    /// <summary>Drops all props to the ground, under high gravity.</summary>
    public void TriggerHeavyGravityopFall()
    {
        gravityProps.ForEach(static prop => prop.HeavyGravityPropFall());
        Sound.PlayIfIdle(SFX.spsh_rocks_fall);
    }
}
