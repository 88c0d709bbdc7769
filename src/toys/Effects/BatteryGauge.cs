namespace Toybox.Toys.Effects;

/// <summary>
/// Battery gauge at the right edge of the screen, with a lamp that blinks red when the charge is low. Initially full and hidden.
/// </summary>
/// <example section="Scenery and effects" seen="SpaceExplorers/Planet"/>
public class BatteryGauge : Component
{
    const float SlideSeconds = .6f;
    const float ShownX = -165;
    const float HiddenX = 250;

    /// <summary>
    /// Vertical offset from the centre of the screen, in units of a canvas that is 1440 units high. The default keeps the gauge clear of
    /// the "next" button.
    /// </summary>
    public float height = 400;

    /// <summary>Maximum charge (0 to 1) that counts as low, at which the lamp blinks red.</summary>
    public float lowThreshold = .15f;

    BatteryPicture picture = null!;
    Coroutine? slide;
    Coroutine? change;

    /// <summary>Displayed charge, from 0 to 1.</summary>
    public float Amount { get; private set; } = 1;

    public bool IsLow => Amount <= lowThreshold;

    /// <summary>Whether the gauge is visible or sliding in.</summary>
    public bool IsShown { get; private set; }

    UiRect Panel => picture.Panel;

    public void Show()
    {
        IsShown = true;
        Panel.Object.IsActive = true;
        Slide(ShownX, onComplete: null);
    }

    public void Hide()
    {
        IsShown = false;
        Slide(HiddenX, () => Panel.Object.IsActive = false);
    }

    /// <summary>Animates the gauge to a new charge. Replaces a running animation.</summary>
    /// <param name="amount">New charge, from 0 to 1.</param>
    /// <param name="seconds">Duration of the animation, or 0 to change the charge immediately.</param>
    public void SetAmount(float amount, float seconds = 0)
    {
        float from = Amount;
        float to = Math.Clamp(amount, 0, 1);
        Over(ref change, seconds, progress => ApplyAmount(float.Lerp(from, to, progress)));
    }

    /// <summary>Sets the gauge to full immediately, with a bounce.</summary>
    public void Refill()
    {
        SetAmount(1);
        Panel.Transform.LocalScale = new(.9f);
        Panel.Transform.ScaleTo(1, seconds: .5f).WithEase(Ease.InOutBack);
    }

    /// <summary>Sets the gauge to full and hides it, without an animation.</summary>
    public void Reset()
    {
        slide?.Stop();
        IsShown = false;
        SetAmount(1);
        Panel.AnchoredPosition = new(HiddenX, height);
        Panel.Object.IsActive = false;
    }

    protected override void OnCreated()
    {
        var canvas = Object.AddChild("Canvas").Add<UiRoot>(root => root.ReferenceSize = new(2560, 1440));
        // Draw the gauge below the "home" and "next" buttons.
        canvas.SortingOrder = -1;
        picture = new(canvas.Rect);
        Reset();
    }

    protected override void OnUpdate()
    {
        bool isRed = Time.Now % 1 < .5;
        if (!IsLow) picture.SetLampColour(Palette.Leaf);
        else picture.SetLampColour(isRed ? Palette.Poppy : Palette.Night);
    }

    void ApplyAmount(float amount)
    {
        Amount = amount;
        picture.ShowCharge(amount, IsLow);
    }

    void Slide(float targetX, Action? onComplete)
    {
        float startX = Panel.AnchoredPosition.X;
        var ease = targetX < startX ? Ease.OutBack : Ease.InBack;
        Over(ref slide, SlideSeconds, progress =>
        {
            float x = float.Lerp(startX, targetX, ease.Evaluate(progress));
            Panel.AnchoredPosition = new(x, height);
        }, onComplete: onComplete);
    }
}
