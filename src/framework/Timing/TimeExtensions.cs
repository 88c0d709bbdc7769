namespace Mobbi;

/// <summary>Extension methods that convert numbers to time spans.</summary>
public static class TimeExtensions
{
    /// <summary>Returns a time span of the given number of seconds.</summary>
    public static TimeSpan ToSeconds(this int seconds) => TimeSpan.FromSeconds(seconds);

    /// <summary>Returns a time span of the given number of seconds.</summary>
    public static TimeSpan ToSeconds(this float seconds) => TimeSpan.FromSeconds(seconds);
}
