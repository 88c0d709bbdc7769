namespace Mobbi.OnTheRoad;

/// <summary>Component for a radio on a counter, which emits light and notes when tapped.</summary>
public sealed class Radio : AbstractTappable
{
    public ParticleSystem[] GodRays = [];

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.or_radio_noise, Transform);
        foreach (var ray in GodRays) ray.Play();
    }
}
