namespace Mobbi;

/// <summary>Base class for objects that only react to taps, not to drags, swipes or long presses.</summary>
public abstract class AbstractTappable : AbstractTouchable
{
    protected override void OnCreated()
    {
        base.OnCreated();
        IsTappable = true;
        IsSwipeable = false;
        IsDraggable = false;
        IsLongPressable = false;
        // The object may have been made untouchable while its scene was built.
        if (!IsTouchable) touchInput.SetInteractive(false);
    }

    protected abstract override void HandleTap();
}
