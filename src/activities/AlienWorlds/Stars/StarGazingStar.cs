namespace Mobbi.SpaceShuttle;

/// <summary>
/// Twinkling star of a constellation. It is highlighted while the next line starts there: it rotates, and glows in the colour of the
/// constellation.
/// </summary>
public sealed class StarGazingStar : Component
{
    /// <summary>Duration of the star's colour fades, in seconds.</summary>
    const float FadeTime = .5f;

    const float HighlightedScale = 1.35f;
    const float NormalScale = 1;

    /// <summary>Rotation speed of the highlighted star, in degrees per second.</summary>
    const float RotationSpeed = 20;

    public SpriteRenderer spriteRenderer = null!;
    public SpriteRenderer glowRenderer = null!;

    public RgbaColour defaultColor = RgbaColour.White;
    public RgbaColour defaultGlow = RgbaColour.White.WithAlpha(.35f);

    /// <summary>Minimum scale of the twinkling star.</summary>
    public float minSize = .9f;

    /// <summary>Maximum scale of the twinkling star.</summary>
    public float maxSize = 1.1f;

    /// <summary>Twinkling speed: change of the star's scale per second.</summary>
    public float amountMultiplier = .25f;

    /// <summary>Phase of the twinkling, which increases continuously.</summary>
    float scaleAmount;

    float highlightMultiplier = NormalScale;
    Tweener? shineFade;
    Tweener? glowFade;
    Tweener? scaling;

    /// <summary>Whether the star is highlighted, because the next line starts at it.</summary>
    public bool IsHighlighted { get; private set; }

    Transform Sprite => spriteRenderer.Transform;

    protected override void OnStarted() => scaleAmount = GameRandom.NextValue;

    public void Highlight(RgbaColour glowColor)
    {
        IsHighlighted = true;
        FadeColours(glowColor, glowColor.WithAlpha(.8f));
    }

    void FadeColours(RgbaColour starColour, RgbaColour glowColour)
    {
        highlightMultiplier = IsHighlighted ? HighlightedScale : NormalScale;
        shineFade?.Kill();
        glowFade?.Kill();
        shineFade = FadeTo(spriteRenderer, starColour);
        glowFade = FadeTo(glowRenderer, glowColour);
    }

    Tweener FadeTo(SpriteRenderer renderer, RgbaColour target) =>
        Tweening.FromTo(this, renderer.Colour, target, FadeTime, colour => renderer.Colour = colour, RgbaColour.Lerp)
        .WithEase(Ease.InOutSine);

    public void ResetHighlight()
    {
        IsHighlighted = false;
        FadeColours(defaultColor, defaultGlow);
    }

    /// <summary>Makes the star appear, growing to its normal size.</summary>
    /// <param name="seconds">Duration of the animation, in seconds.</param>
    public Tweener Grow(float seconds)
    {
        ToggleVisible(true);
        Sprite.LocalScale = default;
        return AnimateScale(1, seconds).WithEase(Ease.OutBack);
    }

    Tweener AnimateScale(float scale, float seconds)
    {
        scaling?.Kill();
        scaling = Sprite.ScaleTo(scale, seconds);
        return scaling;
    }

    /// <summary>Shrinks the star until it disappears.</summary>
    /// <param name="seconds">Duration of the animation, in seconds.</param>
    public Tweener Shrink(float seconds) => AnimateScale(0, seconds).WhenDone(() => ToggleVisible(false));

    public void ToggleVisible(bool value)
    {
        glowRenderer.IsEnabled = value;
        spriteRenderer.IsEnabled = value;
    }

    protected override void OnUpdate()
    {
        scaleAmount += Time.Delta * amountMultiplier;
        Transform.LocalScale = new((minSize + GetTwinkle()) * highlightMultiplier);
        if (IsHighlighted) Transform.Rotate(z: RotationSpeed * Time.Delta);
    }

    /// <summary>
    /// Returns the current twinkle: the scale to add to <see cref="minSize"/>. Oscillates between 0 and the difference to
    /// <see cref="maxSize"/>.
    /// </summary>
    float GetTwinkle()
    {
        float range = maxSize - minSize;
        return range == 0 ? 0 : range - MathF.Abs(scaleAmount % (2 * range) - range);
    }
}
