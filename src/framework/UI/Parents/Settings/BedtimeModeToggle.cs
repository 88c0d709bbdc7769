namespace Mobbi.UI;

/// <summary>Whether there is a bedtime at all; its button shows the hours.</summary>
public class BedtimeModeToggle() : SettingToggle(PreferenceKeys.BedtimeMode)
{
    public BedtimeModeButton bedtimeButton = null!;

    protected override void Show(bool isOn)
    {
        bedtimeButton.UpdateDisplay();
        base.Show(isOn);
    }
}
