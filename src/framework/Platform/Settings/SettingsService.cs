namespace Mobbi.Settings;

/// <summary>
/// Settings that parents can change. Depending on the key, a value is a bool, an int or, for a time of day, a <see cref="TimeSpan"/>.
/// </summary>
public interface SettingsService
{
    /// <summary>Stores a setting.</summary>
    /// <exception cref="ArgumentException">The value does not have the type of the key.</exception>
    void StoreSetting(string key, object value);

    /// <summary>Returns the stored value of a setting, or its default value.</summary>
    object GetSetting(string key);

    /// <summary>Whether the bedtime mode is enabled and the current time is within the bedtime.</summary>
    bool IsInBedtimeMode();
}
