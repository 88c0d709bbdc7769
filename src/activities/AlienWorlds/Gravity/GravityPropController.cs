using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>All things of the place at once.</summary>
public sealed class GravityPropController : Component
{
    /// <summary>How wide an astronaut sits there.</summary>
    const float Person = 1.2f;

    public List<GravityProp> gravityProps = [];

    public void UpdateGravity(GravityState state) => gravityProps.ForEach(prop => prop.SetGravity(state));

    /// <summary>Where a thing comes down: below it or right beside that, neither into another thing nor onto somebody.</summary>
    public float FindLandingX(GravityProp prop)
    {
        float below = InPicture(prop.Transform.Position.X);
        var taken = gravityProps.Where(other => other != prop && other.LandingX is not null)
            .Select(static other => (X: other.LandingX!.Value, other.Width))
            .Concat(SceneController_ZGRV.Instance.astronauts.Select(static behaviour => (behaviour.Transform.Position.X, Width: Person)))
            .Select(other => (other.X, Apart: (prop.Width + other.Width) / 2)).ToList();
        return taken.SelectMany(static other => (float[])[other.X - other.Apart, other.X + other.Apart])
            .Where(x => InPicture(x) == x).Prepend(below)
            .Where(x => taken.TrueForAll(other => MathF.Abs(x - other.X) > .99f * other.Apart))
            .DefaultIfEmpty(below).MinBy(x => MathF.Abs(x - below));

        float InPicture(float x) => Camera.For(prop).ClampToView(prop.Transform.Position with { X = x }, GravityProp.EdgeMargin).X;
    }

    /// <summary>Everything that floats or lies about comes down.</summary>
    public void TriggerHeavyGravityopFall()
    {
        gravityProps.ForEach(static prop => prop.HeavyGravityPropFall());
        Sound.PlayIfIdle(SFX.spsh_rocks_fall);
    }
}
