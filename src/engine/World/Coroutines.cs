namespace Toybox;

/// <summary>Runs all coroutines, in the order in which they were started.</summary>
static class Coroutines
{
    static readonly List<Coroutine> running = [];

    public static int Count => running.Count;

    public static Coroutine Start(CoroutineRunner owner, IEnumerator<Wait> steps)
    {
        var routine = new Coroutine(owner, steps);
        if (!owner.IsAlive || !owner.Object.IsActiveInHierarchy)
        {
            routine.Stop();
            return routine;
        }
        (owner.OwnCoroutines ??= []).Add(routine);
        running.Add(routine);
        routine.Resume();
        return routine;
    }

    public static void StopAll(CoroutineRunner owner)
    {
        while (owner.OwnCoroutines is { Count: > 0 } own) own[^1].Stop();
    }

    public static void Step()
    {
        // Coroutines that are started during the loop continue in the next frame.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            if (running[i] is { IsRunning: true, WaitsForFrameEnd: false } routine && IsReadyToResume(routine)) routine.Resume();
        }
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    public static void StepFrameEnd()
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i] is { IsRunning: true, WaitsForFrameEnd: true } routine) routine.Resume();
    }

    public static void Reset()
    {
        foreach (var routine in running.ToArray()) routine.Stop();
        running.Clear();
    }

    // An exception in a wait condition stops the coroutine.
    static bool IsReadyToResume(Coroutine routine)
    {
        try { return routine.IsReadyToResume; }
        catch (Exception error)
        {
            Log.Exception(error);
            routine.Stop();
            return false;
        }
    }
}
