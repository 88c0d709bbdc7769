using System.Collections.Concurrent;

namespace Quillmark.PermissionManager;

/// <summary>
/// Brings what other threads have to say to the main thread, where it runs in the next frame. Use <see cref="Singleton{T}"/> there
/// once before another thread does.
/// </summary>
public sealed class MainThreadQueue : Singleton<MainThreadQueue>
{
    static readonly ConcurrentQueue<Action> queue = new();

    static MainThreadQueue() => World.Ended += queue.Clear;

    public void Enqueue(IEnumerator<Wait> routine) => queue.Enqueue(() => Run(routine));

    // What is added on the way runs too.
    protected override void OnUpdate()
    {
        while (queue.TryDequeue(out var action)) action();
    }
}
