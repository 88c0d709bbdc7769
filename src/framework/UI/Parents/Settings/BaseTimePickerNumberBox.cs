namespace Mobbi.UI;

/// <summary>A number between a plus and a minus button. A new one slides in from the side that it comes from.</summary>
public abstract class BaseTimePickerNumberBox : Component
{
    public UiButton plusButton = null!, minusButton = null!;

    public UiLabel displayText = null!;

    /// <summary>Lies over the other, and is empty unless something slides.</summary>
    public UiLabel animationText = null!;

    public float animationDuration = .1f;

    protected int animationDirection;

    int valueInternal;
    bool isAnimating;
    Vector2 rest;

    /// <summary>Not changed while the last change slides in.</summary>
    public int Value
    {
        get => valueInternal;
        set
        {
            // A box that is hidden takes a new value at once, also in the middle of a slide.
            bool canSlide = Object.IsActiveInHierarchy;
            if (isAnimating && canSlide) return;
            valueInternal = value;
            if (canSlide) Slide();
        }
    }

    /// <param name="direction">1 or -1.</param>
    public virtual void OnChange(int direction) => animationDirection = direction;

    public abstract string GetDisplayValue(int value);

    protected override void OnEnabled()
    {
        plusButton.Clicked += () => OnChange(1);
        minusButton.Clicked += () => OnChange(-1);
        displayText.Text = GetDisplayValue(valueInternal);
    }

    protected override void OnDisabled()
    {
        plusButton.ClearClicked();
        minusButton.ClearClicked();
        // The slide has been stopped on its way.
        if (isAnimating) Settle();
    }

    void Slide()
    {
        isAnimating = true;
        rest = displayText.Rect.AnchoredPosition;
        var way = new Vector2(0, displayText.Rect.Height * (animationDirection > 0 ? 1 : -1));
        animationText.Text = GetDisplayValue(valueInternal);
        Over(animationDirection == 0 ? 0 : animationDuration, share =>
        {
            displayText.Rect.AnchoredPosition = rest + way * share;
            animationText.Rect.AnchoredPosition = rest + way * (share - 1);
        }, Settle);
    }

    void Settle()
    {
        displayText.Rect.AnchoredPosition = rest;
        displayText.Text = GetDisplayValue(valueInternal);
        animationText.Text = "";
        isAnimating = false;
    }
}
