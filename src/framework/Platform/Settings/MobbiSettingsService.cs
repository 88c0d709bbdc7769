using System.Globalization;
using Quillmark.Core;

namespace Mobbi.Settings;

/// <summary>Stores the settings for parents in the preferences, without a cache.</summary>
public class MobbiSettingsService : Singleton<MobbiSettingsService>, SettingsService
{
    // Default values of all settings, which also determine the type of each setting.
    static readonly Dictionary<string, object> defaults = new()
    {
        [PreferenceKeys.BackgroundMusic] = true,
        [PreferenceKeys.BedtimeMode] = true,
        [PreferenceKeys.BedtimeModeStart] = TimeSpan.FromHours(19),
        [PreferenceKeys.BedtimeModeEnd] = TimeSpan.FromHours(7),
        [PreferenceKeys.ScreenTimeLimitSet] = false,
        [PreferenceKeys.ScreenTimeLimitTime] = 15,
        [PreferenceKeys.ShouldShowCrossPromo] = true,
        [PreferenceKeys.ShouldShowAnnouncements] = true,
    };

    public virtual void StoreSetting(string key, object value)
    {
        if (defaults.TryGetValue(key, out var defaultValue))
        {
            RequireType(defaultValue.GetType(), key, value);
            Store(key, value);
        }
        else LogUnknownSetting("store", key);
        Preferences.Save();
    }

    public virtual object GetSetting(string key)
    {
        switch (defaults.GetValueOrDefault(key))
        {
            case bool isOn: return Preferences.GetInt(key, isOn ? 1 : 0) == 1;
            case int number: return Preferences.GetInt(key, number);
            case TimeSpan time: return ReadTime(key, time);
        }
        LogUnknownSetting("retrieve", key);
        return -1;
    }

    public virtual bool IsInBedtimeMode() => IsInBedtimeMode(DateTime.Now);

    internal bool IsInBedtimeMode(DateTime now)
    {
        if (!GetSetting<bool>(PreferenceKeys.BedtimeMode)) return false;
        var start = GetSetting<TimeSpan>(PreferenceKeys.BedtimeModeStart);
        var end = GetSetting<TimeSpan>(PreferenceKeys.BedtimeModeEnd);
        if (end < start) end += TimeSpan.FromDays(1);
        // Between midnight and the end of bedtime, the bedtime of the previous day applies.
        return IsWithin(now.Date) || IsWithin(now.Date.AddDays(-1));

        bool IsWithin(DateTime day) => now >= day + start && now <= day + end;
    }

    T GetSetting<T>(string key) => (T)GetSetting(key);

    static void LogUnknownSetting(string action, string key) =>
        Log.Error($"[MobbiSettingsService] Attempting to {action} unknow setting ({key})");

    static void RequireType(Type type, string key, object? value)
    {
        if (value?.GetType() != type) throw new ArgumentException($"{key} is a {type.Name}, not {value ?? "nothing"}.", nameof(value));
    }

    static void Store(string key, object value)
    {
        switch (value)
        {
            case bool isOn:
                Preferences.Set(key, isOn ? 1 : 0);
                break;

            case int number:
                Preferences.Set(key, number);
                break;

            case TimeSpan time:
                Preferences.Set(key, time.ToString("c", CultureInfo.InvariantCulture));
                break;
        }
    }

    static TimeSpan ReadTime(string key, TimeSpan fallback)
    {
        string text = Preferences.GetString(key);
        if (text == "") return fallback;
        try { return TimeSpan.Parse(text, CultureInfo.InvariantCulture); }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Exception(error);
            return fallback;
        }
    }
}
