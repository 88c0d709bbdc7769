namespace Mobbi.SpringToLife;

/// <summary>Glow behind a giant plant that fades in and out to highlight the plant.</summary>
public sealed class Highlight_SPUP : Component
{
    public SpriteRenderer glow = null!;

    public float fadeInDuration = .3f;
    public float fadeOutDuration = .7f;

    protected override void OnCreated() => Show(0);

    void Show(float alpha) => glow.Colour = glow.Colour.WithAlpha(alpha);

    public void Highlight()
    {
        Tweening.Kill(glow);
        Tweening.Sequence(glow).Append(FadeTo(1, fadeInDuration)).Append(FadeTo(0, fadeOutDuration));
    }

    Tweener FadeTo(float alpha, float seconds) => Tweening.To(glow, () => glow.Colour.Alpha, alpha, seconds, Show);

    public void ResetHighlight()
    {
        Tweening.Kill(glow);
        Show(0);
    }
}
