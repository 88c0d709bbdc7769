namespace Quillmark.RemoteServicesToolkit;

/// <summary>Extension methods for combining requests.</summary>
public static class IEnumeratorContiuatonDecoratorExtensions
{
    /// <summary>Runs a second request after this one. It is created from the result of the first request.</summary>
    public static IEnumerator<T2?> ContinueWith<T1, T2>(this IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
        where T1 : class where T2 : class => new IEnumeratorContiuatonDecorator<T1, T2>(first, continuation);

    /// <summary>Converts the result of a request.</summary>
    public static IEnumerator<T2?> Select<T1, T2>(this IEnumerator<T1?> first, Func<T1?, T2?> convert) where T1 : class where T2 : class =>
        first.ContinueWith<T1, T2>(result => new CachedValueEnumerator<T2>(convert(result)));
}
