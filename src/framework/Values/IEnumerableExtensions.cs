using System.Diagnostics.CodeAnalysis;
using R3;

namespace Mobbi;

/// <summary>Single elements of a sequence, with an answer for when there are none; and its elements one by one over time.</summary>
public static class IEnumerableExtensions
{
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? FirstElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default) =>
        enumerable.FirstOrDefault<T?>(defaultValue);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? LastElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default) =>
        enumerable.LastOrDefault<T?>(defaultValue);

    /// <summary>Any element; all are equally likely.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? RandomElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default) =>
        enumerable.Count() is > 0 and var count ? enumerable.ElementAt(Chance.Range(0, count)) : defaultValue;

    public static string Join(this IEnumerable<string> enumerable, string separator) => string.Join(separator, enumerable);

    /// <summary>
    /// Tells the elements one after the other, over and over, and then it is complete. Each subscriber has a time of its own. If there are
    /// no elements, it tells the default value once.
    /// </summary>
    /// <param name="intervalInSeconds">At 0, one in each frame.</param>
    /// <param name="delayInSeconds">Until the first one.</param>
    public static Observable<T?> SetInterval<T>(this IEnumerable<T> enumerable, float intervalInSeconds, float delayInSeconds,
        int loopCount)
    {
        int count = enumerable.Count();
        if (count == 0) return Observable.Return<T?>(default);
        // A timer without a period would ring only once.
        return Observable.Timer(delayInSeconds.ToSeconds(), MathF.Max(intervalInSeconds, .001f).ToSeconds())
            .Take(loopCount * count).Select((_, tick) => (T?)enumerable.ElementAt(tick % count));
    }
}
