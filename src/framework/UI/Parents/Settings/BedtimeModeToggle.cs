namespace Mobbi.UI;

/// <summary>Toggle for the bedtime mode. When it is on, a button with the start and end time is shown.</summary>
public class BedtimeModeToggle() : SettingToggle(PreferenceKeys.BedtimeMode)
{
    public BedtimeModeButton bedtimeButton = null!;

    protected override void Show(bool isOn)
    {
        bedtimeButton.UpdateDisplay();
        base.Show(isOn);
    }
}
