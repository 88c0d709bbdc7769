namespace Mobbi.HomeSweetHome;

/// <summary>Faint star in the night sky that shines brightly for a while when tapped.</summary>
public sealed class Star_ADAY : AbstractTappable
{
    const float DimOpacity = .3f;
    const float FadeSeconds = 1;

    /// <summary>Time that the star shines brightly after a tap, in seconds.</summary>
    const float ShineSeconds = 10;

    public ModelRenderer modelRenderer = null!;

    Coroutine? glow;

    protected override void OnStarted() => modelRenderer.Opacity = DimOpacity;

    protected override void OnDisabled() => modelRenderer.Opacity = DimOpacity;

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.default_star_ping, Transform);
        if (glow is not { IsRunning: true }) Restart(ref glow, Shine());
    }

    IEnumerator<Wait> Shine()
    {
        var initialScale = Transform.LocalScale;
        try
        {
            yield return Over(FadeSeconds, progress =>
            {
                modelRenderer.Opacity = Blend.Lerp(DimOpacity, 1, progress);
                Transform.LocalScale = initialScale * (1 + .5f * MathF.Sin(MathF.PI * progress));
            });
        }
        finally { Transform.LocalScale = initialScale; }
        yield return Wait.Seconds(ShineSeconds);
        yield return Over(FadeSeconds, progress => modelRenderer.Opacity = Blend.Lerp(1, DimOpacity, progress));
    }
}
