namespace Toybox.Toys.Effects;

/// <summary>
/// A battery at the right edge of the screen that tells how much is left. Its lamp blinks in red when little is. It begins full and hidden.
/// </summary>
/// <example when="Watches the scenery" seen="SpaceExplorers/Planet"/>
public class BatteryGauge : Component
{
    const float SlideSeconds = .6f;
    const float ShownX = -165;
    const float HiddenX = 250;

    static readonly Texture bolt = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="100" height="100">
        <path d="M58 14 L28 56 H47 L42 86 L72 44 H53 Z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/></svg>
        """, 128, 128);

    /// <summary>How far above the middle of the edge it hangs, on a canvas that is 1440 high: clear of the arrow that leads on.</summary>
    public float height = 400;

    /// <summary>The share that is too little.</summary>
    public float lowThreshold = .15f;

    UiRect panel = null!;
    UiImage filling = null!;
    UiImage lamp = null!;
    Coroutine? slide;
    Coroutine? change;

    /// <summary>1 is full, 0 empty.</summary>
    public float Amount { get; private set; } = 1;

    public bool IsLow => Amount <= lowThreshold;

    /// <summary>It is there or on its way in; not on its way out.</summary>
    public bool IsShown { get; private set; }

    public void Show()
    {
        IsShown = true;
        panel.Object.IsActive = true;
        Slide(ShownX, null);
    }

    public void Hide()
    {
        IsShown = false;
        Slide(HiddenX, () => panel.Object.IsActive = false);
    }

    /// <summary>Takes the place of a change that is still going on.</summary>
    public void SetAmount(float amount, float seconds = 0)
    {
        float from = Amount;
        Over(ref change, seconds, progress => Display(float.Lerp(from, Math.Clamp(amount, 0, 1), progress)));
    }

    /// <summary>Full at once, with a bounce.</summary>
    public void Refill()
    {
        SetAmount(1);
        panel.Transform.LocalScale = new(.9f);
        panel.Transform.ScaleTo(1, .5f).Eased(Ease.InOutBack);
    }

    /// <summary>Full and hidden at once.</summary>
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
        // Below the buttons that lead home and on.
        canvas.SortingOrder = -1;
        panel = canvas.Rect.Add("Gauge", new(160, 400), anchor: new(1, .5f));
        panel.Pivot = new(.5f);
        Part(panel, "Cap", new(84, 70), new(0, 190)).StyleAsPlate(Palette.Carrot);
        Part(panel, "Case", new(160, 400), default).StyleAsPlate(Palette.Milk);
        var window = Part(panel, "Window", new(112, 240), new(0, 54));
        window.StyleAsField(Palette.Night, .4f);
        filling = Part(window.Rect, "Filling", new(92, 220), default);
        filling.StyleAsField(Palette.Lime, .28f);
        filling.Rect.Pivot = new(.5f, 0);
        filling.Rect.AnchoredPosition = new(0, -110);
        for (int i = -1; i <= 1; i++) Part(window.Rect, "Mark", new(96, 7), new(0, 55 * i)).Colour = Palette.Night;
        lamp = Part(panel, "Lamp", new(112), new(0, -126));
        lamp.Texture = UiTextures.Disc;
        Part(lamp.Rect, "Bolt", new(72), new(0, 4)).Texture = bolt;
        Reset();
    }

    protected override void OnUpdate() => lamp.Colour = !IsLow ? Palette.Leaf : Time.Now % 1 < .5 ? Palette.Poppy : Palette.Night;

    static UiImage Part(UiRect parent, string name, Vector2 size, Vector2 position) =>
        parent.Add(name, size, position).Object.Add<UiImage>(image => image.ReceivesTouches = false);

    void Display(float amount)
    {
        Amount = amount;
        filling.Rect.Height = float.Lerp(32, 220, amount);
        filling.Colour = IsLow ? Palette.Poppy : Tint.Lerp(Palette.Honey, Palette.Lime, (amount - .35f) * 4);
    }

    void Slide(float to, Action? onComplete)
    {
        float from = panel.AnchoredPosition.X;
        var ease = to < from ? Ease.OutBack : Ease.InBack;
        Over(ref slide, SlideSeconds, progress => panel.AnchoredPosition = new(float.Lerp(from, to, ease.Evaluate(progress)), height),
            onComplete: onComplete);
    }
}
