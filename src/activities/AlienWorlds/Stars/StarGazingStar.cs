namespace Mobbi.SpaceShuttle;

/// <summary>
/// A star of a picture. It twinkles; the one from which the next line starts glows in the colour of the picture, and turns.
/// </summary>
public sealed class StarGazingStar : Component
{
    const float FadeTime = .5f;
    const float LitScale = 1.35f;
    const float UnlitScale = 1;

    /// <summary>Degrees a second.</summary>
    const float RotationSpeed = 20;

    public SpriteRenderer spriteRenderer = null!;
    public SpriteRenderer glowRenderer = null!;

    public Tint defaultColor = Tint.White;
    public Tint defaultGlow = Tint.White.WithAlpha(.35f);

    /// <summary>Between these sizes it twinkles, and so much it changes in a second.⧉3</summary>
    public float minSize = .9f;
    public float maxSize = 1.1f;
    public float amountMultiplier = .25f;

    float scaleAmount;
    float highlightMultiplier = UnlitScale;
    Tweener? shine;
    Tweener? glow;
    Tweener? growth;

    public bool highlighted { get; private set; }

    public void Highlight(Tint glowColor)
    {
        highlighted = true;
        FadeColours(glowColor, glowColor.WithAlpha(.8f));
    }

    public void ResetHighlight()
    {
        highlighted = false;
        FadeColours(defaultColor, defaultGlow);
    }

    /// <summary>Appears out of nothing.</summary>
    public Tweener Grow(float seconds)
    {
        ToggleVisible(true);
        Sprite.LocalScale = default;
        return Resize(1, seconds).Eased(Ease.OutBack);
    }

    public Tweener Shrink(float seconds) => Resize(0, seconds).WhenDone(() => ToggleVisible(false));

    public void ToggleVisible(bool value) => spriteRenderer.IsEnabled = glowRenderer.IsEnabled = value;

    protected override void OnStarted() => scaleAmount = Chance.Value;

    protected override void OnUpdate()
    {
        scaleAmount += Time.Delta * amountMultiplier;
        float way = maxSize - minSize;
        float twinkle = way == 0 ? 0 : way - MathF.Abs(scaleAmount % (2 * way) - way);
        Transform.LocalScale = new((minSize + twinkle) * highlightMultiplier);
        if (highlighted) Transform.Rotate(z: RotationSpeed * Time.Delta);
    }

    Transform Sprite => spriteRenderer.Transform;

    Tweener Resize(float to, float seconds)
    {
        growth?.Kill();
        return growth = Sprite.ScaleTo(to, seconds);
    }

    void FadeColours(Tint colour, Tint halo)
    {
        highlightMultiplier = highlighted ? LitScale : UnlitScale;
        shine?.Kill();
        glow?.Kill();
        shine = Tweening.Value(this, spriteRenderer.Colour, colour, FadeTime, now => spriteRenderer.Colour = now, Tint.Lerp)
            .Eased(Ease.InOutSine);
        glow = Tweening.Value(this, glowRenderer.Colour, halo, FadeTime, now => glowRenderer.Colour = now, Tint.Lerp)
            .Eased(Ease.InOutSine);
    }
}
