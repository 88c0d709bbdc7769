using Quillmark.Core;

namespace AssetLabels;

/// <inheritdoc/>
public sealed class RoutineService : Singleton<RoutineService>, IRoutineService
{
    readonly Dictionary<IEnumerator<Wait>, Coroutine> running = [];

    public static IRoutineService Service => Instance;

    public Coroutine InitializeRoutine(IEnumerator<Wait> routine)
    {
        RemoveFinished();
        var coroutine = RunCoroutine(routine);
        running[routine] = coroutine;
        return coroutine;
    }

    public void CancelRoutine(IEnumerator<Wait> routine)
    {
        if (running.Remove(routine, out var coroutine)) coroutine.Stop();
    }

    public void CancelRoutine(Coroutine routine) => routine.Stop();

    void RemoveFinished()
    {
        foreach (var (routine, coroutine) in running)
            if (!coroutine.IsRunning) running.Remove(routine);
    }
}
