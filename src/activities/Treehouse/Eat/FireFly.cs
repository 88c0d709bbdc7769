namespace Mobbi.Treehouse;

/// <summary>Drifts through the evening and is gone. A tap lights it up white.</summary>
public sealed class FireFly : NightLight
{
    const float MaxScale = .025f;
    const float FadeInSeconds = 1.85f;

    // Fainter than that, nobody sees it before the sunset: a finger there means what is behind it.
    const float MinVisibleBrightness = .35f;

    /// <summary>Seconds of a flight.</summary>
    public float duration = 20;

    Tint initColor;
    Vector3 size;

    public IEnumerator<Wait> FlyingRoutine(Vector3 newPosition, Action doOnComplete)
    {
        var from = Transform.Position;
        var collider = this.Require<Collider>();
        yield return Over(duration, progress =>
        {
            Transform.Position = Blend.Lerp(from, newPosition, progress);
            float time = progress * duration;
            // It comes fast, and takes the second half of its way to go.
            idleOpacity = MathF.Min(time / FadeInSeconds, MathF.Min((duration - time) / (duration / 2), 1));
            collider.IsEnabled = IsShining || idleOpacity > MinVisibleBrightness;
        });
        doOnComplete();
    }

    protected override void OnStarted()
    {
        initColor = look.Colour;
        size = Transform.LocalScale;
        base.OnStarted();
    }

    protected override void HandleTouched()
    {
        Sound.PlayIfIdle(SFX.th_fireflies_on_tap, Transform);
        SceneController_EATH.Instance.ResetTimeout();
    }

    protected override void HandleLit()
    {
        look.Colour = Tint.White;
        Transform.ScaleTo(MaxScale * 1.4f, 1);
    }

    protected override void HandleFading()
    {
        look.Colour = initColor;
        Transform.ScaleTo(size, 1);
    }
}
