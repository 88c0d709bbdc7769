namespace Quillmark.PermissionManager;

/// <summary>
/// Variant of <see cref="Core.Singleton{T}"/> that keeps its reference to a destroyed instance until a new one is created.
/// </summary>
public abstract class Singleton<T> : Core.Singleton<T> where T : Singleton<T>, new()
{
    protected override void OnDestroyed() { }
}
