namespace Mobbi.UnderTheSea;

/// <summary>The row of coins at the top of the picture, which slides in for a dive. A coin that is still to be found is pale.</summary>
public sealed class CoinPanel : Component
{
    public UiRect rect = null!;
    public UiImage[] CoinIcons = [];
    public float shownY = -12;
    public float hiddenY = 120;

    float speed;

    public bool IsVisible { get; set; }

    public void SetupCoinsUI(int coins)
    {
        for (int i = 0; i < CoinIcons.Length; i++) CoinIcons[i].Colour = Tint.White.WithAlpha(i < coins ? .3f : 0);
    }

    protected override void OnUpdate()
    {
        float y = rect.AnchoredPosition.Y;
        float goal = IsVisible ? shownY : hiddenY;
        if (MathF.Abs(goal - y) > .1f) rect.AnchoredPosition = rect.AnchoredPosition with { Y = Smooth.Damp(y, goal, ref speed, .2f) };
    }
}
