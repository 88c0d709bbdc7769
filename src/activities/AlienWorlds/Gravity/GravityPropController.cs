using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Component that makes all props of the gravity sub-scene fall, and finds free positions for them on the ground.</summary>
public sealed class GravityPropController : Component
{
    /// <summary>Width that an astronaut occupies on the ground, in units.</summary>
    const float AstronautWidth = 1.2f;

    public List<GravityProp> gravityProps = [];

    public void UpdateGravity(GravityState state) => gravityProps.ForEach(prop => prop.SetGravity(state));

    /// <summary>
    /// Returns the x coordinate at which a heavy prop lands: as close as possible to its current position, but neither on another prop nor
    /// on an astronaut.
    /// </summary>
    public float FindLandingX(GravityProp prop)
    {
        const float Tolerance = .99f;
        float below = ClampToView(prop.Transform.Position.X);
        var obstacles = GetObstacles(prop);
        var besideObstacles = obstacles
            .SelectMany(static obstacle => (float[])[obstacle.X - obstacle.MinDistance, obstacle.X + obstacle.MinDistance])
            .Where(x => ClampToView(x) == x);
        return besideObstacles.Prepend(below)
            .Where(x => obstacles.TrueForAll(obstacle => MathF.Abs(x - obstacle.X) > Tolerance * obstacle.MinDistance))
            .DefaultIfEmpty(below)
            .MinBy(x => MathF.Abs(x - below));

        float ClampToView(float x) =>
            Camera.GetCameraOf(prop).ClampToView(prop.Transform.Position with { X = x }, GravityProp.EdgeMargin).X;
    }

    /// <summary>Makes all props fall to the ground.</summary>
    public void TriggerHeavyGravityopFall()
    {
        gravityProps.ForEach(static prop => prop.HeavyGravityPropFall());
        Sound.PlayIfIdle(SFX.spsh_rocks_fall);
    }

    /// <summary>
    /// Returns the x coordinates of the landed props and the astronauts, each with the minimum distance that the given prop has to keep.
    /// </summary>
    List<(float X, float MinDistance)> GetObstacles(GravityProp prop)
    {
        var props = gravityProps.Where(other => other != prop && other.LandingX is not null)
            .Select(static other => (X: other.LandingX!.Value, other.Width));
        var astronauts = SceneController_ZGRV.Instance.astronauts
            .Select(static astronaut => (astronaut.Transform.Position.X, Width: AstronautWidth));
        return [.. props.Concat(astronauts).Select(other => (other.X, (prop.Width + other.Width) / 2))];
    }
}
