using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Time picker for the start and end of bedtime mode, in whole hours.</summary>
public class BedtimeModeTimePicker : Component
{
    public BedtimeModeTimePickerNumberBox fromHours = null!;
    public BedtimeModeTimePickerNumberBox toHours = null!;

    public UiButton doneButton = null!;

    /// <summary>Object that contains the time picker. Hidden when the done button is clicked.</summary>
    public SceneObject pickerView = null!;

    // Whether the hours of the bedtime mode must be reloaded from the settings.
    bool isDirty = true;

    public event Action? Closed;

    public string StartDisplayValue => GetDisplayValue(fromHours);

    public string EndDisplayValue => GetDisplayValue(toHours);

    static SettingsService? Settings => ServiceContainer.GetService<SettingsService>();

    protected override void OnEnabled()
    {
        doneButton.Clicked += OnDone;
        LoadHours();
    }

    void LoadHours()
    {
        isDirty = false;
        LoadHour(PreferenceKeys.BedtimeModeStart, fromHours);
        LoadHour(PreferenceKeys.BedtimeModeEnd, toHours);
    }

    static void LoadHour(string key, BedtimeModeTimePickerNumberBox box)
    {
        if (Settings?.GetSetting(key) is TimeSpan time) box.Value = time.Hours;
    }

    string GetDisplayValue(BedtimeModeTimePickerNumberBox box)
    {
        if (isDirty) LoadHours();
        return box.DisplayValue;
    }

    public void OnDone()
    {
        Settings?.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.FromHours(fromHours.Value));
        Settings?.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromHours(toHours.Value));
        pickerView.IsActive = false;
    }

    protected override void OnDisabled()
    {
        doneButton.Clicked -= OnDone;
        // Changes are discarded if the picker was closed without the done button.
        isDirty = true;
        Closed?.Invoke();
    }
}
