namespace Mobbi;

/// <summary>A puff that rises, swells, twists and fades.</summary>
public class SteamParticle : Component
{
    // Units that it rises.
    const float RaiseHeight = .8f;

    // Seconds in which it does so.
    const float RaiseTime = 1.7777779f;

    // Degrees a second.
    const float TwistSpeed = 275;

    static readonly Vector3 scaleChange = new(0, .2f, 0);

    /// <summary>What moves, below this object, and what is seen of it.</summary>
    public Transform particleTransform = null!;

    /// <inheritdoc cref="particleTransform"/>
    public Renderer particleRenderer = null!;

    public Tint color = Tint.White;

    Coroutine? flight;

    public void SetRendererActive(bool isActive) => particleRenderer.IsEnabled = isActive;

    /// <summary>A flight that is going on is forgotten.</summary>
    public void AnimateUp()
    {
        SetRendererActive(true);
        float twist = Chance.Range(0, 360f);
        var clear = color.WithAlpha(0);
        Over(ref flight, RaiseTime, progress =>
        {
            float half = MathF.Min(progress, 1 - progress);
            Transform.Rotation = Quaternion.Identity;
            particleTransform.Rotation = Angle.Euler(0, twist - TwistSpeed * RaiseTime * progress, 0);
            particleTransform.LocalScale = Vector3.One + 2 * half * scaleChange;
            particleTransform.LocalPosition = new(0, RaiseHeight * Easing.Quadratic.In(progress), 0);
            particleRenderer.Properties.Set(Surface.Colour,
                progress < .5f ? Tint.Lerp(clear, color, 4 * progress) : Tint.Lerp(color, clear, 2 * progress * progress - 1));
        }, onComplete: () => SetRendererActive(false));
    }

    protected override void OnDisabled() => SetRendererActive(false);
}
