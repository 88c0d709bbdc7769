namespace Toybox.Toys.Effects;

/// <summary>
/// Battery gauge at the right edge of the screen, with a lamp that blinks red when the charge is low. At first, the gauge is full and
/// hidden.
/// </summary>
/// <example section="Scenery and effects" seen="SpaceExplorers/Planet"/>
public class BatteryGauge : Component
{
    const float SlideSeconds = .6f;
    const float ShownX = -165;
    const float HiddenX = 250;

    const float FullHeight = 220;
    const float EmptyHeight = 32;

    static readonly Vector2 caseSize = new(160, 400);

    static readonly Texture bolt = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
        <path d="M58 14 L28 56 H47 L42 86 L72 44 H53 Z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);

    /// <summary>
    /// Height of the battery gauge above the middle of the screen, in units of a canvas that is 1440 units high. By default, the gauge does
    /// not overlap the "next" button.
    /// </summary>
    public float height = 400;

    /// <summary>Charge at or below which the battery counts as low, from 0 to 1.</summary>
    public float lowThreshold = .15f;

    UiRect panel = null!;
    UiImage filling = null!;
    UiImage lamp = null!;
    Coroutine? slide;
    Coroutine? change;

    /// <summary>Charge that the battery gauge shows, from 0 to 1.</summary>
    public float Amount { get; private set; } = 1;

    public bool IsLow => Amount <= lowThreshold;

    /// <summary>Whether the battery gauge is visible or sliding in.</summary>
    public bool IsShown { get; private set; }

    public void Show()
    {
        IsShown = true;
        panel.Object.IsActive = true;
        Slide(ShownX, onComplete: null);
    }

    public void Hide()
    {
        IsShown = false;
        Slide(HiddenX, () => panel.Object.IsActive = false);
    }

    /// <summary>Gradually changes the charge that the battery gauge shows. Replaces a change that is still running.</summary>
    /// <param name="amount">New charge from 0 to 1.</param>
    /// <param name="seconds">Duration of the change. 0 to set the charge at once.</param>
    public void SetAmount(float amount, float seconds = 0)
    {
        float from = Amount;
        float to = Math.Clamp(amount, 0, 1);
        Over(ref change, seconds, progress => ShowAmount(float.Lerp(from, to, progress)));
    }

    /// <summary>Sets the battery gauge to full at once, with a bounce.</summary>
    public void Refill()
    {
        SetAmount(1);
        panel.Transform.LocalScale = new(.9f);
        panel.Transform.ScaleTo(1, seconds: .5f).WithEase(Ease.InOutBack);
    }

    /// <summary>Sets the battery gauge to full and hides it, without animations.</summary>
    public void Reset()
    {
        slide?.Stop();
        IsShown = false;
        SetAmount(1);
        panel.AnchoredPosition = new(HiddenX, height);
        panel.Object.IsActive = false;
    }

    protected override void OnCreated()
    {
        var canvas = Object.AddChild("Canvas").Add<UiRoot>(root => root.ReferenceSize = new(2560, 1440));
        // Draw the gauge below the "home" and "next" buttons.
        canvas.SortingOrder = -1;
        panel = canvas.Rect.AddChild("Gauge", caseSize, anchor: new(1, .5f));
        panel.Pivot = new(.5f);
        AddImage(panel, "Cap", new(84, 70), new(0, 190)).StyleAsPanel(Palette.Carrot);
        AddImage(panel, "Case", caseSize, default).StyleAsPanel(Palette.Milk);
        AddChargeWindow();
        AddLamp();
        Reset();
    }

    protected override void OnUpdate()
    {
        bool isRed = Time.Now % 1 < .5;
        if (!IsLow) lamp.Colour = Palette.Leaf;
        else lamp.Colour = isRed ? Palette.Poppy : Palette.Night;
    }

    static UiImage AddImage(UiRect parent, string name, Vector2 size, Vector2 position) =>
        parent.AddChild(name, size, position).Object.Add<UiImage>(image => image.ReceivesTouches = false);

    /// <summary>Adds the dark window of the battery gauge, in which the charge level rises, with a scale in front of it.</summary>
    void AddChargeWindow()
    {
        const float Width = 92, BorderWidth = 10;
        var window = AddImage(panel, "Window", new Vector2(Width, FullHeight) + new Vector2(2 * BorderWidth), new(0, 54));
        window.StyleAsField(Palette.Night, scale: .4f);
        filling = AddImage(window.Rect, "Filling", new(Width, FullHeight), default);
        filling.StyleAsField(Palette.Lime, scale: .28f);
        filling.Rect.Pivot = new(.5f, 0);
        filling.Rect.AnchoredPosition = new(0, -FullHeight / 2);
        for (int quarter = -1; quarter <= 1; quarter++)
            AddImage(window.Rect, "Mark", new(96, 7), new(0, FullHeight / 4 * quarter)).Colour = Palette.Night;
    }

    void AddLamp()
    {
        lamp = AddImage(panel, "Lamp", new(112), new(0, -126));
        lamp.Texture = UiTextures.Disc;
        AddImage(lamp.Rect, "Bolt", new(72), new(0, 4)).Texture = bolt;
    }

    void ShowAmount(float amount)
    {
        Amount = amount;
        filling.Rect.Height = float.Lerp(EmptyHeight, FullHeight, amount);
        filling.Colour = IsLow ? Palette.Poppy : GetChargedColour(amount);
    }

    static RgbaColour GetChargedColour(float amount)
    {
        const float MaxYellowAmount = .35f, FadeRange = .25f;
        return RgbaColour.Lerp(Palette.Honey, Palette.Lime, (amount - MaxYellowAmount) / FadeRange);
    }

    void Slide(float targetX, Action? onComplete)
    {
        float startX = panel.AnchoredPosition.X;
        var ease = targetX < startX ? Ease.OutBack : Ease.InBack;
        Over(ref slide, SlideSeconds, progress =>
        {
            float x = float.Lerp(startX, targetX, ease.Evaluate(progress));
            panel.AnchoredPosition = new(x, height);
        }, onComplete: onComplete);
    }
}
