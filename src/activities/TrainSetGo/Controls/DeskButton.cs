using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>A thick button on the driver's desk. Pressed, it stays down for a while; it asks for that by melting into its glow.</summary>
public abstract class DeskButton : Component
{
    public Picture defaultSprite = null!, pressedSprite = null!;

    /// <summary>Drawn over the button, and clear as long as nothing is asked.</summary>
    public UiImage highlight = null!;

    Glide? highlightSequence;

    protected UiButton Button => field ??= this.The<UiButton>();

    protected bool IsGlowing => highlightSequence is { IsAlive: true };

    protected void Press()
    {
        StopGlowing();
        Button.IsInteractable = false;
        Button.The<UiImage>().Picture = pressedSprite;
    }

    protected void Release()
    {
        Button.IsInteractable = true;
        Button.The<UiImage>().Picture = defaultSprite;
    }

    protected void Glow(int rounds)
    {
        const float Half = .5f;
        StopGlowing();
        highlightSequence = highlight.FadeTo(1, Half).Repeat(2 * rounds, Loop.ToAndFro).WhenKilled(() => highlight.Alpha = 0);
    }

    // Switched off while it was down, nobody would let it up again.
    protected override void OnDisabled() => Release();

    void StopGlowing() => highlightSequence?.Kill();
}
