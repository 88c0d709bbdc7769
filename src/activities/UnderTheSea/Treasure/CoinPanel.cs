namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a panel at the top of the screen that shows how many coins of the cave the player has found. It slides in during a dive.
/// Coins that have not been found yet are translucent.
/// </summary>
public sealed class CoinPanel : Component
{
    public UiRect rect = null!;
    public UiImage[] CoinIcons = [];
    public float shownY = -12;
    public float hiddenY = 120;

    float velocity;

    public bool IsVisible { get; set; }

    /// <summary>Shows the given number of coins on the panel, all marked as not found yet, and hides the others.</summary>
    public void SetupCoinsUI(int coins)
    {
        for (int i = 0; i < CoinIcons.Length; i++) CoinIcons[i].Colour = RgbaColour.White.WithAlpha(i < coins ? .3f : 0);
    }

    protected override void OnUpdate()
    {
        float y = rect.AnchoredPosition.Y;
        float targetY = IsVisible ? shownY : hiddenY;
        if (MathF.Abs(targetY - y) > .1f)
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = Smooth.Damp(y, targetY, ref velocity, smoothTime: .2f) };
    }
}
