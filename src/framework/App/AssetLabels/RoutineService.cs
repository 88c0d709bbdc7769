using Quillmark.Core;

namespace AssetLabels;

/// <inheritdoc/>
public sealed class RoutineService : Singleton<RoutineService>, IRoutineService
{
    readonly Dictionary<IEnumerator<Wait>, Coroutine> runningCoroutines = [];

    public static IRoutineService Service => Instance;

    public Coroutine InitializeRoutine(IEnumerator<Wait> routine)
    {
        RemoveFinished();
        var coroutine = RunCoroutine(routine);
        runningCoroutines[routine] = coroutine;
        return coroutine;
    }

    public void CancelRoutine(IEnumerator<Wait> routine)
    {
        if (runningCoroutines.Remove(routine, out var coroutine)) coroutine.Stop();
    }

    public void CancelRoutine(Coroutine routine) => routine.Stop();

    void RemoveFinished()
    {
        foreach (var (routine, coroutine) in runningCoroutines)
            if (!coroutine.IsRunning) runningCoroutines.Remove(routine);
    }
}
