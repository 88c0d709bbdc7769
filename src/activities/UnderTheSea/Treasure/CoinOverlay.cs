namespace Mobbi.UnderTheSea;

/// <summary>
/// HUD of the treasure hunt: a vignette, the panel with the coins found, and a large coin with the number of the latest one. Ignores
/// touches.
/// </summary>
sealed class CoinOverlay
{
    /// <summary>Adds the HUD to a scene.</summary>
    public CoinOverlay(SubScene scene)
    {
        var canvas = scene.Add<UiRoot>(name: "Coins");
        canvas.ReferenceSize = new(1280, 720);
        canvas.SortingOrder = -1;
        Vignette = AddVignette(canvas.Rect);
        Panel = AddPanel(canvas.Rect);
        Sequence = AddSequence(canvas, Panel);
        foreach (var graphic in canvas.GetAllInChildren<UiGraphic>(includeInactive: true)) graphic.ReceivesTouches = false;
    }

    /// <summary>Vignette that darkens the edges of the screen during a dive.</summary>
    public UiImage Vignette { get; }

    /// <summary>Panel with the coins that the player has found.</summary>
    public CoinPanel Panel { get; }

    /// <summary>Displays the number of each coin that the player finds.</summary>
    public CoinCollectUISequence Sequence { get; }

    static UiImage AddVignette(UiRect canvas)
    {
        var vignette = canvas.AddChild("Vignette").FillParent().Add<UiImage>();
        vignette.Texture = SeaSceneExtensions.CreateTexture(width: 128, height: 128, """
            <radialGradient id='v' r='.72'><stop offset='.5' stop-color='#04182c' stop-opacity='0'/>
            <stop offset='1' stop-color='#04182c' stop-opacity='.6'/></radialGradient><rect width='128' height='128' fill='url(#v)'/>
            """);
        return vignette;
    }

    static CoinPanel AddPanel(UiRect canvas)
    {
        var image = canvas.AddPanel("Coin panel", new(0x12506A), size: new(690, 84), position: new(0, 120), anchor: new(.5f, 1));
        var panel = image.Add<CoinPanel>();
        panel.rect = image.Rect;
        panel.CoinIcons = [.. Enumerable.Range(0, SubmarineActivityController.CoinsPerHunt).Select(AddIcon)];
        return panel;

        UiImage AddIcon(int i)
        {
            const float MiddleIndex = (SubmarineActivityController.CoinsPerHunt - 1) / 2f;
            const int IconSpacing = 66;
            return image.Rect.AddImage($"Coin icon({i})", CoinArt.Icon, size: new(58),
                position: new((i - MiddleIndex) * IconSpacing, 2));
        }
    }

    static CoinCollectUISequence AddSequence(UiRoot canvas, CoinPanel panel)
    {
        var bigCoin = canvas.Rect.AddChild("Big coin", new(170), new(0, 165));
        var sequence = canvas.Add<CoinCollectUISequence>();
        sequence.panel = panel;
        sequence.bigCoin = bigCoin.Transform;
        sequence.glow = bigCoin.AddImage("Rays", CoinArt.Rays, size: new(380));
        bigCoin.AddImage("Face", CoinArt.Icon, size: new(170));
        sequence.number = bigCoin.AddLabel("Number", "1", fontSize: 100, new(170));
        sequence.number.Colour = Palette.Cocoa;
        sequence.aSource = sequence.Add<SoundSource>();
        bigCoin.Object.IsActive = false;
        return sequence;
    }
}
