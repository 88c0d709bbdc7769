namespace Mobbi.OnTheRoad;

/// <summary>A radio on a counter. A tap lets light and notes stream out of it.</summary>
public sealed class Radio : AbstractTappable
{
    public ParticleSystem[] GodRays = [];

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.or_radio_noise, Transform);
        foreach (var ray in GodRays) ray.Play();
    }
}
