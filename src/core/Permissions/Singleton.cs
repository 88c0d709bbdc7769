namespace Quillmark.PermissionManager;

/// <summary>Like its namesake of the core, but it remembers a destroyed instance until another takes its place.</summary>
public abstract class Singleton<T> : Core.Singleton<T> where T : Singleton<T>, new()
{
    protected override void OnDestroyed() { }
}
