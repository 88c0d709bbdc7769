using System.Collections.Concurrent;

namespace Quillmark.PermissionManager;

/// <summary>
/// Main thread dispatcher for coroutines that other threads enqueue. The main thread must access <c>Instance</c> first, which creates the
/// queue.
/// </summary>
public sealed class MainThreadQueue : Singleton<MainThreadQueue>
{
    static readonly ConcurrentQueue<Action> queue = new();

    static MainThreadQueue() => World.Ended += queue.Clear;

    /// <summary>Starts a coroutine on the main thread in the next frame. Thread-safe.</summary>
    public void Enqueue(IEnumerator<Wait> routine) => queue.Enqueue(() => RunCoroutine(routine));

    // Runs all enqueued actions, including those that are added in the meantime.
    protected override void OnUpdate()
    {
        while (queue.TryDequeue(out var action)) action();
    }
}
