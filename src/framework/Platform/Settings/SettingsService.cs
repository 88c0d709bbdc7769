namespace Mobbi.Settings;

/// <summary>What parents have settled. Each key has a type of its own: bool, int, or the time of a day.</summary>
public interface SettingsService
{
    /// <exception cref="ArgumentException">The value is not of the key's type.</exception>
    void StoreSetting(string key, object value);

    /// <summary>The stored value, or the key's default.</summary>
    object GetSetting(string key);

    /// <summary>Whether it is bedtime now, and somebody wants the app to know.</summary>
    bool IsInBedtimeMode();
}
