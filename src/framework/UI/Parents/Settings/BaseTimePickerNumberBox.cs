namespace Mobbi.UI;

/// <summary>Base class for number pickers with a plus and a minus button. The new number slides in vertically.</summary>
public abstract class BaseTimePickerNumberBox : Component
{
    public UiButton plusButton = null!;
    public UiButton minusButton = null!;

    public UiLabel displayText = null!;

    /// <summary>Label for the new number while it slides in.</summary>
    public UiLabel animationText = null!;

    public float animationDuration = .1f;

    /// <summary>Direction of the last change: 1 for plus, -1 for minus, or 0 if neither button has been clicked yet.</summary>
    protected int animationDirection;

    int valueInternal;

    /// <summary>Selected number. Cannot be changed while the slide animation is running.</summary>
    public int Value
    {
        get => valueInternal;
        set
        {
            bool isHidden = !Object.IsActiveInHierarchy;
            if (isHidden) valueInternal = value;
            else if (!Animation.IsRunning) AnimateTo(value);
        }
    }

    // The value can be set before the component is created.
    TextSlideAnimation Animation => field ??= new(this, displayText, animationText);

    protected override void OnEnabled()
    {
        plusButton.Clicked += Increase;
        minusButton.Clicked += Decrease;
        displayText.Text = GetDisplayValue(valueInternal);
    }

    void Increase() => OnChange(1);

    void Decrease() => OnChange(-1);

    /// <summary>Sets the direction in which the new number slides in. Called when the plus or minus button is clicked.</summary>
    /// <param name="direction">1 for plus, -1 for minus.</param>
    public virtual void OnChange(int direction) => animationDirection = direction;

    void AnimateTo(int value)
    {
        valueInternal = value;
        bool isChangedByButton = animationDirection != 0;
        Animation.Start(GetDisplayValue(value), isUpward: animationDirection > 0, isChangedByButton ? animationDuration : 0);
    }

    public abstract string GetDisplayValue(int value);

    protected override void OnDisabled()
    {
        plusButton.Clicked -= Increase;
        minusButton.Clicked -= Decrease;
        // The animation was stopped when the component was disabled.
        Animation.Finish();
    }
}
