using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Chooses the hours at which bedtime begins and ends.</summary>
public class BedtimeModeTimePicker : Component
{
    public BedtimeModeTimePickerNumberBox fromHours = null!, toHours = null!;

    public UiButton doneButton = null!;

    /// <summary>Hidden when parents are done.</summary>
    public SceneObject pickerView = null!;

    // The boxes have to read the stored hours first.
    bool isDirty = true;

    public event Action? Closed;

    public string StartDisplayValue => Filled(fromHours).DisplayValue;

    public string EndDisplayValue => Filled(toHours).DisplayValue;

    static SettingsService? Settings => ServiceContainer.GetService<SettingsService>();

    public void OnDone()
    {
        Settings?.StoreSetting(PreferenceKeys.BedtimeModeStart, TimeSpan.FromHours(fromHours.Value));
        Settings?.StoreSetting(PreferenceKeys.BedtimeModeEnd, TimeSpan.FromHours(toHours.Value));
        pickerView.IsActive = false;
    }

    protected override void OnEnabled()
    {
        doneButton.Clicked += OnDone;
        isDirty = true;
        Filled(fromHours);
    }

    protected override void OnDisabled()
    {
        doneButton.Clicked -= OnDone;
        // Closed in any other way than by its button, it changes nothing: the stored hours are read again.
        isDirty = true;
        Closed?.Invoke();
    }

    BedtimeModeTimePickerNumberBox Filled(BedtimeModeTimePickerNumberBox box)
    {
        if (!isDirty) return box;
        isDirty = false;
        Read(PreferenceKeys.BedtimeModeStart, fromHours);
        Read(PreferenceKeys.BedtimeModeEnd, toHours);
        return box;

        static void Read(string key, BedtimeModeTimePickerNumberBox into)
        {
            if (Settings?.GetSetting(key) is TimeSpan time) into.Value = time.Hours;
        }
    }
}
