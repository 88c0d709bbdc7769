namespace Mobbi.OnTheRoad;

/// <summary>Radio on the counter of a food stand. Emits light and musical notes when tapped.</summary>
public sealed class Radio : AbstractTappable
{
    public ParticleSystem[] GodRays = [];

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.or_radio_noise, Transform);
        foreach (var ray in GodRays) ray.Play();
    }
}
