namespace Mobbi.Private.Extensions;

/// <summary>Extension method that converts enumerators to sequences.</summary>
public static class EnumerableExtensions
{
    /// <summary>Returns the remaining elements of an enumerator as a sequence, which can only be enumerated once.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext()) yield return enumerator.Current;
    }
}
