namespace Quillmark.RemoteServicesToolkit;

/// <summary>Extension methods for download requests: run another request after one, or convert its result.</summary>
public static class IEnumeratorContiuatonDecoratorExtensions
{
    /// <summary>Returns a request that runs this request, and then a second one that is created from its result.</summary>
    public static IEnumerator<T2?> ContinueWith<T1, T2>(this IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
        where T1 : class where T2 : class => new IEnumeratorContiuatonDecorator<T1, T2>(first, continuation);

    /// <summary>Returns a request that runs this request, and then converts its result with a function.</summary>
    public static IEnumerator<T2?> Select<T1, T2>(this IEnumerator<T1?> first, Func<T1?, T2?> convert) where T1 : class where T2 : class =>
        first.ContinueWith<T1, T2>(result => new CachedValueEnumerator<T2>(convert(result)));
}
