using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Small light in a night scene, such as a star or a firefly. It is faint until the player taps it, and then shines for
/// <see cref="shineSeconds"/>.
/// </summary>
public class NightLight : AbstractTappable
{
    const float FadeSeconds = 1;

    public FlatRenderer visual = null!;

    /// <summary>Opacity of the light while it is faint, from 0 to 1.</summary>
    public float idleOpacity = .25f;

    /// <summary>Time that the light shines after a tap before it fades, in seconds.</summary>
    public float shineSeconds = 10;

    float glow;

    public bool IsShining { get; private set; }

    /// <summary>Called on every tap on the light, even while it is already shining.</summary>
    protected virtual void HandleTouched() { }

    /// <summary>Called when the light starts to shine. By default, the light bounces.</summary>
    protected virtual void HandleLit() => Transform.PunchScale(Transform.LocalScale, FadeSeconds, vibrato: 3);

    /// <summary>Called when the light starts to fade back to its faint state.</summary>
    protected virtual void HandleFading() { }

    protected override void OnStarted() => Show();

    protected override void OnUpdate() => Show();

    protected override void HandleTap()
    {
        HandleTouched();
        if (!IsShining) RunCoroutine(Shine());
    }

    void Show() => visual.Colour = visual.Colour with { Alpha = Blend.Lerp(Math.Clamp(idleOpacity, 0, 1), 1, glow) };

    IEnumerator<Wait> Shine()
    {
        IsShining = true;
        try
        {
            HandleLit();
            yield return Over(FadeSeconds, progress => glow = progress);
            yield return Wait.Seconds(shineSeconds - FadeSeconds);
            HandleFading();
            yield return Over(FadeSeconds, progress => glow = 1 - progress);
        }
        finally
        {
            glow = 0;
            IsShining = false;
        }
    }
}
