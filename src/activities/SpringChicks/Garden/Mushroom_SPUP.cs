namespace Mobbi.SpringToLife;

/// <summary>Garden mushroom that releases spores when tapped.</summary>
public sealed class Mushroom_SPUP : AbstractTappable
{
    public ParticleSystem spores = null!;

    public void PlayTapSfx() => Sound.Restart(SFX.stl_mushroom_spore, Transform);

    protected override void HandleTap()
    {
        PlayTapSfx();
        spores.Play();
        Object.TriggerAnimation("Wobble");
    }
}
