namespace Quillmark.RemoteServicesToolkit;

/// <summary>Extension methods that chain download requests, or convert their results.</summary>
public static class IEnumeratorContiuatonDecoratorExtensions
{
    /// <summary>
    /// Chains two requests: runs this one, passes its result to the continuation, and then runs the request returned by the continuation.
    /// </summary>
    public static IEnumerator<T2?> ContinueWith<T1, T2>(this IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
        where T1 : class where T2 : class => new IEnumeratorContiuatonDecorator<T1, T2>(first, continuation);

    /// <summary>Returns a request that runs this one, and then converts its result with a function.</summary>
    public static IEnumerator<T2?> Select<T1, T2>(this IEnumerator<T1?> first, Func<T1?, T2?> convert) where T1 : class where T2 : class =>
        first.ContinueWith<T1, T2>(result => new CachedValueEnumerator<T2>(convert(result)));
}
