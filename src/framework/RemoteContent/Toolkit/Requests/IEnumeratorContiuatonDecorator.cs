namespace Quillmark.RemoteServicesToolkit;

/// <summary>Chains two requests. The second one is created from the result of the first, which is null if the first has failed.</summary>
public sealed class IEnumeratorContiuatonDecorator<T1, T2> : StepwiseRequest<T2> where T1 : class where T2 : class
{
    readonly IEnumerator<T1?> firstEnumerator;
    readonly Func<T1?, IEnumerator<T2?>> continuation;
    IEnumerator<T2?>? continuationEnumerator;

    public IEnumeratorContiuatonDecorator(IEnumerator<T1?> first, Func<T1?, IEnumerator<T2?>> continuation)
    {
        firstEnumerator = first;
        this.continuation = continuation;
        if (first.Current is { } result) continuationEnumerator = continuation(result);
    }

    public override T2? Current => continuationEnumerator?.Current;

    public override bool MoveNext()
    {
        if (continuationEnumerator is null && firstEnumerator.MoveNext()) return true;
        continuationEnumerator ??= continuation(firstEnumerator.Current);
        return continuationEnumerator.MoveNext();
    }

    public override void Reset()
    {
        firstEnumerator.Reset();
        continuationEnumerator?.Reset();
    }

    public override void Dispose()
    {
        firstEnumerator.Dispose();
        continuationEnumerator?.Dispose();
    }
}
