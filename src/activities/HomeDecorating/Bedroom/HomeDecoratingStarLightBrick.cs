namespace Mobbi.HomeDecorating;

/// <summary>Brick-shaped lamp with a star. When tapped, it projects stars around the room for a while.</summary>
public sealed class HomeDecoratingStarLightBrick : AbstractTappable
{
    const float FadePerSecond = 1.5f;

    public FlashingStar star = null!;

    /// <summary>Projector for the stars on the bedroom walls.</summary>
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
