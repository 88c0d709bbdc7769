using Quillmark.Core;

namespace AssetLabels;

/// <inheritdoc/>
public sealed class RoutineService : Singleton<RoutineService>, IRoutineService
{
    readonly Dictionary<IEnumerator<Wait>, Coroutine> running = [];

    public static IRoutineService Service => Instance;

    public Coroutine InitializeRoutine(IEnumerator<Wait> routine)
    {
        foreach (var (steps, known) in running)
            if (!known.IsRunning) running.Remove(steps);
        return running[routine] = Run(routine);
    }

    public void CancelRoutine(IEnumerator<Wait> routine)
    {
        if (running.Remove(routine, out var known)) known.Stop();
    }

    public void CancelRoutine(Coroutine routine) => routine.Stop();
}
