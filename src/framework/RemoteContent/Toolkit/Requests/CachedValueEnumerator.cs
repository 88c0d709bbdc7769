namespace Quillmark.RemoteServicesToolkit;

/// <summary>Completed request with a known result.</summary>
public sealed class CachedValueEnumerator<T>(T? value) : StepwiseRequest<T> where T : class
{
    public override T? Current => value;

    public override bool MoveNext() => false;
}
