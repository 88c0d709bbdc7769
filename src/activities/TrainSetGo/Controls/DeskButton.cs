using Mobbi.UI;

namespace Mobbi.TrainSetGo;

/// <summary>A thick button on the driver's desk. Pressed, it stays down for a while; it asks for that by melting into its glow.</summary>
public abstract class DeskButton : Component
{
    public Picture? defaultSprite, pressedSprite;

    /// <summary>Drawn over the button, and clear as long as nothing is asked.</summary>
    public UiImage highlight = null!;

    GlideRow? highlightSequence;

    protected UiButton Button => field ??= this.The<UiButton>();

    protected bool IsGlowing => highlightSequence is { IsAlive: true };

    protected void Press()
    {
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
        var image = Button.The<UiImage>();
        highlightSequence = Glides.Row(highlight);
        for (int i = 0; i < rounds; i++)
            highlightSequence.Append(highlight.FadeTo(1, Half)).Join(image.FadeTo(0, Half))
                .Append(highlight.FadeTo(0, Half)).Join(image.FadeTo(1, Half));
        highlightSequence.WhenKilled(() =>
        {
            highlight.Alpha = 0;
            image.Alpha = 1;
        });
    }

    protected void StopGlowing() => highlightSequence?.Kill();
}
