namespace Toybox;

/// <summary>Updates all tweens once per frame, in the order in which they were created.</summary>
public static class Tweens
{
    static readonly List<Tweener> running = [];

    /// <summary>Number of live tweens: running, paused or waiting to start.</summary>
    public static int Count => running.Count;

    internal static void Add(Tweener tween) => running.Add(tween);

    internal static void Step()
    {
        // Tweens that are created during the loop start in the next frame.
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].Sequence is null) running[i].Step();
        // Tweens in a sequence are updated by the sequence.
        running.RemoveAll(static tween => tween is not { IsAlive: true, Sequence: null });
    }

    internal static void ForEachMatching(object targetOrTag, Action<Tweener> act)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i] is { IsAlive: true, Sequence: null } tween && tween.Matches(targetOrTag)) act(tween);
    }

    internal static void Reset()
    {
        foreach (var tween in running) tween.KillSilently();
        running.Clear();
        VisualTweens.Reset();
    }
}
