namespace Mobbi.Settings;

/// <summary>
/// Settings that parents can change. A value is a bool, an int or, for a time of day, a <see cref="TimeSpan"/>, depending on its key.
/// </summary>
public interface SettingsService
{
    /// <summary>Saves the value of a setting.</summary>
    /// <exception cref="ArgumentException">The value does not have the type that the key requires.</exception>
    void StoreSetting(string key, object value);

    /// <summary>Returns the saved value of a setting, or its default value if none has been saved.</summary>
    object GetSetting(string key);

    /// <summary>Whether bedtime mode is enabled and it is currently bedtime.</summary>
    bool IsInBedtimeMode();
}
