namespace Mobbi.UnderTheSea;

/// <summary>
/// Panel at the top of the screen with the coins that the player has found in the cave. It slides in during a dive. Coins still to be found
/// are translucent.
/// </summary>
public sealed class CoinPanel : Component
{
    public UiRect rect = null!;
    public UiImage[] CoinIcons = [];
    public float shownY = -12;
    public float hiddenY = 120;

    float velocity;

    public bool IsVisible { get; set; }

    /// <summary>Resets the panel to a number of coins that are still to be found.</summary>
    /// <param name="coins">Number of coins to show. Any other coins on the panel are hidden.</param>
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
