namespace Quillmark.RemoteServicesToolkit;

/// <summary>One request after another: the second is made from the result of the first, which may be missing.</summary>
public sealed class IEnumeratorContiuatonDecorator<T1, T2> : StepwiseRequest<T2> where T1 : class where T2 : class
{
    readonly IEnumerator<T1?> firtEnumerator;
    readonly Func<T1?, IEnumerator<T2?>> continuation;
    IEnumerator<T2?>? continuationEnumerator;

    public IEnumeratorContiuatonDecorator(IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
    {
        firtEnumerator = first;
        this.continuation = continuation;
        if (first.Current is { } known) continuationEnumerator = continuation(known);
    }

    public override T2? Current => continuationEnumerator?.Current;

    public override bool MoveNext()
    {
        if (continuationEnumerator is null && firtEnumerator.MoveNext()) return true;
        continuationEnumerator ??= continuation(firtEnumerator.Current);
        return continuationEnumerator.MoveNext();
    }

    public override void Reset()
    {
        firtEnumerator.Reset();
        continuationEnumerator?.Reset();
    }

    public override void Dispose()
    {
        firtEnumerator.Dispose();
        continuationEnumerator?.Dispose();
    }
}
