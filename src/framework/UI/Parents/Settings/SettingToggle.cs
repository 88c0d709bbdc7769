using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>Switches one of the stored settings, and shows it as it is stored whenever it appears.</summary>
/// <param name="key">One of the <see cref="PreferenceKeys"/>.</param>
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
