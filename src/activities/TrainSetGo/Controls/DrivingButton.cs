using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Base class for the buttons on the train's driving panel. They stay down for a moment when pressed, and can glow as a prompt for the
/// player.
/// </summary>
public abstract class DrivingButton : Component
{
    const float SwellAmount = .2f;

    public Texture defaultSprite = null!;
    public Texture pressedSprite = null!;

    /// <summary>Glowing image on top of the button. Transparent while the button does not glow.</summary>
    public UiImage highlight = null!;

    Tweener? highlightSequence;

    protected UiButton Button => field ??= this.Require<UiButton>();

    protected bool IsGlowing => highlightSequence is { IsAlive: true };

    UiImage Face => field ??= this.Require<UiImage>();

    /// <summary>Shows the button as pressed and disables it until <see cref="Release"/>.</summary>
    protected void Press()
    {
        StopGlowing();
        Button.IsInteractable = false;
        Face.Texture = pressedSprite;
    }

    void StopGlowing() => highlightSequence?.Kill();

    protected void Release()
    {
        Button.IsInteractable = true;
        Face.Texture = defaultSprite;
    }

    protected void Glow(int cycles)
    {
        const float HalfCycleSeconds = .5f;
        StopGlowing();
        highlightSequence = Tweening.FromTo(this, 0, 1, HalfCycleSeconds, SetGlow)
            .Repeat(2 * cycles, LoopMode.PingPong)
            .WhenEnded(() => SetGlow(0));
    }

    void SetGlow(float strength)
    {
        highlight.Alpha = strength;
        Face.Alpha = 1 - strength;
        Button.Transform.LocalScale = new(1 + SwellAmount * strength);
    }

    // Releases a button that is disabled while it is pressed.
    protected override void OnDisabled()
    {
        StopGlowing();
        Release();
    }
}
