namespace Mobbi.OnTheRoad;

/// <summary>Radio on a counter. When it is tapped, it emits light and notes.</summary>
public sealed class Radio : AbstractTappable
{
    public ParticleSystem[] GodRays = [];

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.or_radio_noise, Transform);
        foreach (var ray in GodRays) ray.Play();
    }
}
