namespace Mobbi;

/// <summary>Converts numbers to time spans.</summary>
public static class TimeExtensions
{
    /// <summary>Returns a time span of this many seconds.</summary>
    public static TimeSpan ToSeconds(this int seconds) => TimeSpan.FromSeconds(seconds);

    /// <summary>Returns a time span of this many seconds.</summary>
    public static TimeSpan ToSeconds(this float seconds) => TimeSpan.FromSeconds(seconds);
}
