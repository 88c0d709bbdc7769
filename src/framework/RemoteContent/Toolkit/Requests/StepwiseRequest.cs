using System.Collections;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Base class for requests that run in steps, one per frame: <c>yield return Wait.While(request.MoveNext)</c>. The result can be available
/// before the first step. If it is null after the last step, the request has failed.
/// </summary>
public abstract class StepwiseRequest<T> : IEnumerator<T?> where T : class
{
    public virtual T? Current { get; protected set; }

    object? IEnumerator.Current => Current;

    /// <summary>Performs the next step of the request. Returns false when the request is complete.</summary>
    public abstract bool MoveNext();

    public virtual void Reset() { }

    public virtual void Dispose() { }
}
