namespace Mobbi;

/// <summary>Steam particle that rises, spins, and fades in and out.</summary>
public class SteamParticle : Component
{
    // Height to which the steam particle rises, in units.
    const float RaiseHeight = .8f;

    // Duration of the steam particle's rise, in seconds.
    const float RaiseTime = 1.7777779f;

    // Rotation speed of the steam particle, in degrees per second.
    const float TwistSpeed = 275;

    static readonly Vector3 scaleChange = new(0, .2f, 0);

    /// <summary>Child transform that is animated: it rises, spins and stretches.</summary>
    public Transform particleTransform = null!;

    /// <summary>Renderer of the steam particle. Its colour fades in and out.</summary>
    public Renderer particleRenderer = null!;

    public RgbaColour color = RgbaColour.White;

    Coroutine? flight;

    /// <summary>Plays the animation of the steam particle from the start.</summary>
    public void AnimateUp()
    {
        SetRendererActive(true);
        float startAngle = GameRandom.Range(0, 360f);
        var transparentColour = color.WithAlpha(0);
        Over(ref flight, RaiseTime, progress =>
        {
            float distanceToEnds = MathF.Min(progress, 1 - progress);
            Transform.Rotation = Quaternion.Identity;
            particleTransform.Rotation = Angle.Euler(0, startAngle - TwistSpeed * RaiseTime * progress, 0);
            particleTransform.LocalScale = Vector3.One + 2 * distanceToEnds * scaleChange;
            particleTransform.LocalPosition = new(0, RaiseHeight * Easing.Quadratic.In(progress), 0);
            particleRenderer.Properties.Set(Surface.Colour, GetColourAt(progress, transparentColour));
        }, onComplete: () => SetRendererActive(false));
    }

    // Returns the colour of the steam particle, which fades in quickly in the first half of the movement, and fades out in the second half.
    RgbaColour GetColourAt(float progress, RgbaColour transparentColour)
    {
        if (progress < .5f)
        {
            float fadeIn = 4 * progress;
            return RgbaColour.Lerp(transparentColour, color, fadeIn);
        }
        float fadeOut = 2 * progress * progress - 1;
        return RgbaColour.Lerp(color, transparentColour, fadeOut);
    }

    public void SetRendererActive(bool isActive) => particleRenderer.IsEnabled = isActive;

    protected override void OnDisabled() => SetRendererActive(false);
}
