namespace Mobbi.Treehouse;

/// <summary>Firefly that fades in, drifts through the air and fades out. Glows white when tapped.</summary>
public sealed class FireFly : NightLight
{
    const float NormalScale = .025f;
    const float LitScale = NormalScale * 1.4f;
    const float FadeInSeconds = 1.85f;

    // Brightness below which a firefly ignores touches, so that they reach the objects behind it. A dim firefly is hardly visible in front
    // of the sunset.
    const float MinVisibleBrightness = .35f;

    /// <summary>Lifetime of the firefly, in seconds.</summary>
    public float duration = 20;

    RgbaColour initColor;
    Vector3 initialScale;

    protected override void OnStarted()
    {
        initColor = visual.Colour;
        initialScale = Transform.LocalScale;
        base.OnStarted();
    }

    public IEnumerator<Wait> FlyingRoutine(Vector3 newPosition, Action doOnComplete)
    {
        var startPosition = Transform.Position;
        var collider = this.Require<Collider>();
        yield return Over(duration, progress =>
        {
            Transform.Position = Blend.Lerp(startPosition, newPosition, progress);
            float time = progress * duration;
            float fadeIn = time / FadeInSeconds;
            // The fade-out takes the second half of the flight.
            float fadeOut = (duration - time) / (duration / 2);
            idleOpacity = MathF.Min(fadeIn, MathF.Min(fadeOut, 1));
            collider.IsEnabled = IsShining || idleOpacity > MinVisibleBrightness;
        });
        doOnComplete();
    }

    protected override void HandleTouched()
    {
        Sound.PlayIfIdle(SFX.th_fireflies_on_tap, Transform);
        SceneController_EATH.Instance.ResetTimeout();
    }

    protected override void HandleLit()
    {
        visual.Colour = RgbaColour.White;
        Transform.ScaleTo(LitScale, seconds: 1);
    }

    protected override void HandleFading()
    {
        visual.Colour = initColor;
        Transform.ScaleTo(initialScale, seconds: 1);
    }
}
