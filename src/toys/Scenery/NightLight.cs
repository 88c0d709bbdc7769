using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>A small light of the night, a star or a firefly: faint until a finger lets it shine for a while.</summary>
public class NightLight : AbstractTappable
{
    const float FadeSeconds = 1;

    public FlatRenderer look = null!;

    /// <summary>How much of it is seen while nobody has touched it.</summary>
    public float idleOpacity = .25f;

    /// <summary>Seconds from the tap until it grows faint again.</summary>
    public float shineSeconds = 10;

    float glow;

    public bool IsShining { get; private set; }

    /// <summary>Somebody plays with it, also if it shines already.</summary>
    protected virtual void HandleTouched() { }

    /// <summary>How it shows that it has been lit.</summary>
    protected virtual void HandleLit() => Transform.PunchScale(Transform.LocalScale, FadeSeconds, vibrato: 3);

    /// <summary>It grows faint again.</summary>
    protected virtual void HandleFading() { }

    protected override void OnStarted() => Show();

    protected override void OnUpdate() => Show();

    protected override void HandleTap()
    {
        HandleTouched();
        if (!IsShining) Run(Shine());
    }

    void Show() => look.Colour = look.Colour with { Alpha = Blend.Lerp(Math.Clamp(idleOpacity, 0, 1), 1, glow) };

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
