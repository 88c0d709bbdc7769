namespace Mobbi.Settings;

/// <summary>
/// Settings that the parents can change. The value of each key is a bool, an int or a <see cref="TimeSpan"/> for a time of day.
/// </summary>
public interface SettingsService
{
    /// <summary>Stores a setting.</summary>
    /// <exception cref="ArgumentException">The value does not have the type of the key.</exception>
    void StoreSetting(string key, object value);

    /// <summary>Returns the stored value, or the default value of the key.</summary>
    object GetSetting(string key);

    /// <summary>Whether bedtime mode is switched on and it is bedtime now.</summary>
    bool IsInBedtimeMode();
}
