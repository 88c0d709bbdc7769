namespace Mobbi.HomeDecorating;

/// <summary>A press lets the star shine for a while, and throws its stars on the whole room.</summary>
public sealed class HomeDecoratingStarLightBrick : AbstractTappable
{
    const float FadePerSecond = 1.5f;

    public FlashingStar star = null!;

    /// <summary>The stars on the walls.</summary>
    public Projector sky = null!;

    protected override void HandleTap()
    {
        Sound.Restart(SFX.hd_brick_starlight, Transform);
        star.TurnOn();
    }

    protected override void OnUpdate() =>
        sky.Intensity = Math.Clamp(sky.Intensity + (star.IsOn ? FadePerSecond : -FadePerSecond) * Time.Delta, 0, 1);
}
