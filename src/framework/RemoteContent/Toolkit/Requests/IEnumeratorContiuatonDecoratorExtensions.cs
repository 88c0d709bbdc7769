namespace Quillmark.RemoteServicesToolkit;

/// <summary>Extension methods that chain requests or convert their results.</summary>
public static class IEnumeratorContiuatonDecoratorExtensions
{
    /// <summary>
    /// Chains two requests: when this one is complete, passes its result to the continuation, and runs the request that it returns.
    /// </summary>
    public static IEnumerator<T2?> ContinueWith<T1, T2>(this IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
        where T1 : class where T2 : class => new IEnumeratorContiuatonDecorator<T1, T2>(first, continuation);

    /// <summary>Converts the result of the request with a function.</summary>
    public static IEnumerator<T2?> Select<T1, T2>(this IEnumerator<T1?> first, Func<T1?, T2?> convert) where T1 : class where T2 : class =>
        first.ContinueWith<T1, T2>(result => new CachedValueEnumerator<T2>(convert(result)));
}
