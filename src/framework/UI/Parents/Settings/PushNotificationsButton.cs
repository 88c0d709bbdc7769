namespace Mobbi.UI;

/// <summary>Button for allowing push notifications. It does nothing, since the current platform does not support them.</summary>
public class PushNotificationsButton : Component
{
    public UiButton button = null!;

    public UiLabel buttonText = null!;

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) button.ClearClicked();
    }

    protected override void OnDisabled() => button.ClearClicked();
}
