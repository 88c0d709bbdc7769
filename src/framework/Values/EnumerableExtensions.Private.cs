namespace Mobbi.Private.Extensions;

/// <summary>Converts enumerators to sequences.</summary>
public static class EnumerableExtensions
{
    /// <summary>Returns the remaining elements of an enumerator. They can only be enumerated once.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext()) yield return enumerator.Current;
    }
}
