namespace Mobbi;

/// <summary>Extension methods that convert numbers to time spans.</summary>
public static class TimeExtensions
{
    /// <summary>Converts a number of seconds to a time span.</summary>
    public static TimeSpan ToSeconds(this int seconds) => TimeSpan.FromSeconds(seconds);

    /// <summary>Converts a number of seconds to a time span.</summary>
    public static TimeSpan ToSeconds(this float seconds) => TimeSpan.FromSeconds(seconds);
}
