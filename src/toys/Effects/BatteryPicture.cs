namespace Toybox.Toys.Effects;

/// <summary>UI images of a <see cref="BatteryGauge"/>: a battery with a charge bar and a lamp.</summary>
sealed class BatteryPicture
{
    // Heights of the charge bar for a full and an empty battery, in canvas units.
    const float FullHeight = 220;
    const float EmptyHeight = 32;

    static readonly Vector2 caseSize = new(160, 400);

    static readonly Texture bolt = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
        <path d="M58 14 L28 56 H47 L42 86 L72 44 H53 Z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);

    readonly UiImage filling;
    readonly UiImage lamp;

    public BatteryPicture(UiRect canvas)
    {
        Panel = canvas.AddChild("Gauge", caseSize, anchor: new(1, .5f));
        Panel.Pivot = new(.5f);
        AddImage(Panel, "Cap", new(84, 70), new(0, 190)).StyleAsPanel(Palette.Carrot);
        AddImage(Panel, "Case", caseSize, default).StyleAsPanel(Palette.Milk);
        filling = AddChargeWindow();
        lamp = AddLamp();
    }

    public UiRect Panel { get; }

    public void SetLampColour(Colour colour) => lamp.Colour = colour;

    /// <summary>Updates the length and colour of the charge bar.</summary>
    /// <param name="amount">Charge, from 0 to 1.</param>
    public void ShowCharge(float amount, bool isLow)
    {
        filling.Rect.Height = float.Lerp(EmptyHeight, FullHeight, amount);
        filling.Colour = isLow ? Palette.Poppy : GetChargedColour(amount);
    }

    static RgbaColour GetChargedColour(float amount)
    {
        const float MaxYellowAmount = .35f, FadeRange = .25f;
        return RgbaColour.Lerp(Palette.Honey, Palette.Lime, (amount - MaxYellowAmount) / FadeRange);
    }

    static UiImage AddImage(UiRect parent, string name, Vector2 size, Vector2 position) =>
        parent.AddChild(name, size, position).Object.Add<UiImage>(static image => image.ReceivesTouches = false);

    /// <summary>Adds the charge bar with its dark background and scale marks. Returns the bar.</summary>
    UiImage AddChargeWindow()
    {
        const float Width = 92, BorderWidth = 10;
        var window = AddImage(Panel, "Window", new Vector2(Width, FullHeight) + new Vector2(2 * BorderWidth), new(0, 54));
        window.StyleAsField(Palette.Night, scale: .4f);
        var charge = AddImage(window.Rect, "Filling", new(Width, FullHeight), default);
        charge.StyleAsField(Palette.Lime, scale: .28f);
        charge.Rect.Pivot = new(.5f, 0);
        charge.Rect.AnchoredPosition = new(0, -FullHeight / 2);
        for (int quarter = -1; quarter <= 1; quarter++)
            AddImage(window.Rect, "Mark", new(96, 7), new(0, FullHeight / 4 * quarter)).Colour = Palette.Night;
        return charge;
    }

    UiImage AddLamp()
    {
        var disc = AddImage(Panel, "Lamp", new(112), new(0, -126));
        disc.Texture = UiTextures.Disc;
        AddImage(disc.Rect, "Bolt", new(72), new(0, 4)).Texture = bolt;
        return disc;
    }
}
