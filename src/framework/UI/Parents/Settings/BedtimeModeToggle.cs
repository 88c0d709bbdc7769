namespace Mobbi.UI;

/// <summary>Toggle for bedtime mode. While it is on, a button with the start and end time is visible.</summary>
public class BedtimeModeToggle() : SettingToggle(PreferenceKeys.BedtimeMode)
{
    public BedtimeModeButton bedtimeButton = null!;

    protected override void Show(bool isOn)
    {
        bedtimeButton.UpdateDisplay();
        base.Show(isOn);
    }
}
