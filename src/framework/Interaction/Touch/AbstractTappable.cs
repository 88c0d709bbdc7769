namespace Mobbi;

/// <summary>The base of what only answers to taps, whatever else the <see cref="MobbiTouchInput"/> beside it was set to.</summary>
public abstract class AbstractTappable : AbstractTouchable
{
    protected override void OnCreated()
    {
        base.OnCreated();
        IsTappable = true;
        IsLongPressable = IsDraggable = IsSwipeable = false;
        // The scene may have it begin untouchable.
        if (!IsTouchable) touchInput.SetInteractive(false);
    }

    protected abstract override void HandleTap();
}
