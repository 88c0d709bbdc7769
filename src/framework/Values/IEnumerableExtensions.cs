using System.Diagnostics.CodeAnalysis;
using R3;

namespace Mobbi;

/// <summary>Extension methods for sequences: get the first, last or a random element, or emit the elements at intervals.</summary>
public static class IEnumerableExtensions
{
    /// <summary>Returns the first element, or the default value if the sequence is empty.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? FirstElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default) =>
        enumerable.FirstOrDefault<T?>(defaultValue);

    /// <summary>Returns the last element, or the default value if the sequence is empty.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? LastElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default) =>
        enumerable.LastOrDefault<T?>(defaultValue);

    /// <summary>Returns a random element, or the default value if the sequence is empty.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? RandomElement<T>(this IEnumerable<T> enumerable, T? defaultValue = default)
    {
        int count = enumerable.Count();
        return count > 0 ? enumerable.ElementAt(GameRandom.Range(0, count)) : defaultValue;
    }

    public static string Join(this IEnumerable<string> enumerable, string separator) => string.Join(separator, enumerable);

    /// <summary>
    /// Returns an observable that emits the elements one by one at regular intervals. Each subscription has its own timer. An empty
    /// sequence emits the default value once.
    /// </summary>
    /// <param name="intervalInSeconds">Interval between two elements. 0 for one element per frame.</param>
    /// <param name="delayInSeconds">Delay before the first element.</param>
    /// <param name="loopCount">Number of times that the whole sequence is emitted.</param>
    public static Observable<T?> SetInterval<T>(this IEnumerable<T> enumerable, float intervalInSeconds, float delayInSeconds,
        int loopCount)
    {
        int count = enumerable.Count();
        if (count == 0) return Observable.Return<T?>(default);
        // With a period of 0, the timer would only emit once.
        return Observable.Timer(delayInSeconds.ToSeconds(), MathF.Max(intervalInSeconds, .001f).ToSeconds())
            .Take(loopCount * count).Select((_, tick) => (T?)enumerable.ElementAt(tick % count));
    }
}
