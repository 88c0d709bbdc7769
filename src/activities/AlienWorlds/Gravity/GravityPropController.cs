using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>All things of the place at once.</summary>
public sealed class GravityPropController : Component
{
    public List<GravityProp> gravityProps = [];

    public void UpdateGravity(GravityState state) => gravityProps.ForEach(prop => prop.SetGravity(state));

    /// <summary>Everything that floats or lies about comes down.</summary>
    public void TriggerHeavyGravityopFall()
    {
        gravityProps.ForEach(static prop => prop.HeavyGravityPropFall());
        Sound.PlayOnce(SFX.spsh_rocks_fall);
    }
}
