using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>A thick button on the driver's desk. Pressed, it stays down for a while; it asks for that by growing and glowing.</summary>
public abstract class DeskButton : Component
{
    const float SwellAmount = .2f;

    public Texture defaultSprite = null!;
    public Texture pressedSprite = null!;

    /// <summary>Drawn over the button, and clear as long as nothing is asked.</summary>
    public UiImage highlight = null!;

    Tweener? highlightSequence;

    protected UiButton Button => field ??= this.Require<UiButton>();

    protected bool IsGlowing => highlightSequence is { IsAlive: true };

    protected void Press()
    {
        StopGlowing();
        Button.IsInteractable = false;
        Button.Require<UiImage>().Texture = pressedSprite;
    }

    /// <summary>Also while play stands still it is let up again.</summary>
    protected IEnumerator<Wait> Press(float seconds, Action release)
    {
        Press();
        yield return Wait.UnscaledSeconds(seconds);
        release();
    }

    protected void Release()
    {
        Button.IsInteractable = true;
        Button.Require<UiImage>().Texture = defaultSprite;
    }

    protected void Glow(int rounds)
    {
        const float Half = .5f;
        StopGlowing();
        highlightSequence = Tweening.Value(this, 0, 1, Half, Shine).Repeat(2 * rounds, LoopMode.PingPong).WhenKilled(() => Shine(0));
    }

    // Switched off while it was down, nobody would let it up again.
    protected override void OnDisabled()
    {
        StopGlowing();
        Release();
    }

    void Shine(float progress)
    {
        highlight.Alpha = progress;
        Button.Require<UiImage>().Alpha = 1 - progress;
        Button.Transform.LocalScale = new(1 + SwellAmount * progress);
    }

    void StopGlowing() => highlightSequence?.Kill();
}
