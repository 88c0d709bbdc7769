using System.Collections;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Work that gets on by one step a frame: <c>yield return Wait.While(request.MoveNext)</c>. Its result may be there before the first step,
/// and is missing after the last if it has failed.
/// </summary>
public abstract class StepwiseRequest<T> : IEnumerator<T?> where T : class
{
    public virtual T? Current { get; protected set; }

    object? IEnumerator.Current => Current;

    /// <returns>Whether more steps are needed.</returns>
    public abstract bool MoveNext();

    public virtual void Reset() { }

    public virtual void Dispose() { }
}
