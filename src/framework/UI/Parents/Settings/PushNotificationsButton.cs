namespace Mobbi.UI;

/// <summary>Button that enables push notifications. Does nothing, because this edition of the app does not support them.</summary>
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
