using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Button that shows the start and end time of bedtime mode, and opens the time picker.</summary>
public class BedtimeModeButton : Component
{
    public UiButton trigger = null!;

    public UiLabel displayText = null!;

    /// <summary>Object that contains the time picker. Requires a <see cref="BedtimeModeTimePicker"/> in its children.</summary>
    public SceneObject timePicker = null!;

    public RgbaColour onColor = RgbaColour.White;
    public RgbaColour offColor = RgbaColour.White;

    BedtimeModeTimePicker? picker;

    protected override void OnCreated() => picker = timePicker.GetInChildren<BedtimeModeTimePicker>(includeInactive: true);

    protected override void OnEnabled()
    {
        if (picker is null) return;
        picker.Closed += UpdateDisplay;
        trigger.Clicked += LaunchPicker;
        UpdateDisplay();
    }

    public void LaunchPicker() => timePicker.IsActive = true;

    public void UpdateDisplay()
    {
        if (picker is null) return;
        bool isOn = ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.BedtimeMode) is true;
        displayText.Colour = isOn ? onColor : offColor;
        displayText.Text = isOn ? $"{picker.StartDisplayValue} – {picker.EndDisplayValue}" : "";
        // The button has no text while the bedtime mode is off, so it is hidden.
        trigger.Object.IsActive = isOn;
    }

    protected override void OnDisabled()
    {
        if (picker is null) return;
        picker.Closed -= UpdateDisplay;
        trigger.Clicked -= LaunchPicker;
    }
}
