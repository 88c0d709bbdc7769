namespace Mobbi.Private.Extensions;

public static class EnumerableExtensions
{
    /// <summary>What an enumerator has still to give. It can be walked once: a second walk goes on where the first one stopped.</summary>
    public static IEnumerable<T> ToIEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext()) yield return enumerator.Current;
    }
}
