namespace Mobbi.Private.Extensions;

/// <summary>Extension method that converts an enumerator to a sequence.</summary>
public static class EnumerableExtensions
{
    /// <summary>Returns the remaining elements of an enumerator as a sequence. The sequence can only be enumerated once.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext()) yield return enumerator.Current;
    }
}
