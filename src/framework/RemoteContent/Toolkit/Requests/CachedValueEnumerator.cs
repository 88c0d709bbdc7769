namespace Quillmark.RemoteServicesToolkit;

/// <summary>Request whose result is known from the start.</summary>
public sealed class CachedValueEnumerator<T>(T? value) : StepwiseRequest<T> where T : class
{
    public override T? Current => value;

    public override bool MoveNext() => false;
}
