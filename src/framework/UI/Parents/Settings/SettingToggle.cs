using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Base class for a toggle that changes a stored setting.</summary>
/// <param name="key">Key of the setting, from <see cref="PreferenceKeys"/>.</param>
public abstract class SettingToggle(string key) : MobbiToggle
{
    static SettingsService? Settings => ServiceContainer.GetService<SettingsService>();

    public override void ToggleValueChanged(bool value)
    {
        Settings?.StoreSetting(key, value);
        EvaluateToggleState();
    }

    public override void EvaluateToggleState()
    {
        if (Settings?.GetSetting(key) is bool isOn) Show(isOn);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        toggle.Changed += ToggleValueChanged;
    }

    protected override void OnDisabled() => toggle.Changed -= ToggleValueChanged;

    protected virtual void Show(bool isOn)
    {
        toggle.IsOn = isOn;
        toggleOnImage.Object.IsActive = isOn;
        toggleOffImage.Object.IsActive = !isOn;
    }
}
