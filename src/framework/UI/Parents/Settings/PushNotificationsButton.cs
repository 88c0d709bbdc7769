namespace Mobbi.UI;

/// <summary>Has nothing to ask for on platforms that send no notifications.</summary>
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
