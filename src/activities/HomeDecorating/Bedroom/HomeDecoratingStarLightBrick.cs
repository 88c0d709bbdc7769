namespace Mobbi.HomeDecorating;

/// <summary>Lamp in the shape of a brick with a star. A tap turns it on for a while, and it projects stars onto the whole room.</summary>
public sealed class HomeDecoratingStarLightBrick : AbstractTappable
{
    const float FadePerSecond = 1.5f;

    public FlashingStar star = null!;

    /// <summary>Projects the stars onto the walls.</summary>
    public Projector sky = null!;

    protected override void HandleTap()
    {
        Sound.Restart(SFX.hd_brick_starlight, Transform);
        star.TurnOn();
    }

    protected override void OnUpdate()
    {
        float fadeSpeed = star.IsOn ? FadePerSecond : -FadePerSecond;
        sky.Intensity = Math.Clamp(sky.Intensity + fadeSpeed * Time.Delta, 0, 1);
    }
}
