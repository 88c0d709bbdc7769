using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Base class for toggles that are bound to a stored setting.</summary>
/// <param name="key">Key of the setting, from <see cref="PreferenceKeys"/>.</param>
public abstract class SettingToggle(string key) : MobbiToggle
{
    static SettingsService? Settings => ServiceContainer.GetService<SettingsService>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        toggle.Changed += ToggleValueChanged;
    }

    public override void EvaluateToggleState()
    {
        if (Settings?.GetSetting(key) is bool isOn) Show(isOn);
    }

    protected virtual void Show(bool isOn)
    {
        toggle.IsOn = isOn;
        toggleOnImage.Object.IsActive = isOn;
        toggleOffImage.Object.IsActive = !isOn;
    }

    public override void ToggleValueChanged(bool value)
    {
        Settings?.StoreSetting(key, value);
        EvaluateToggleState();
    }

    protected override void OnDisabled() => toggle.Changed -= ToggleValueChanged;
}
