namespace Toybox;

/// <summary>Updates all enabled animators once per frame.</summary>
public static class Animators
{
    static readonly SparseList<Animator> animators = new(static (animator, index) => animator.UpdateIndex = index);

    /// <summary>Number of updates so far, used as a timestamp for parameter changes.</summary>
    internal static int Frame { get; private set; }

    internal static void Add(Animator animator) => animators.Add(animator);

    internal static void Remove(Animator animator) => animators.RemoveAt(animator.UpdateIndex);

    internal static void Step()
    {
        Frame++;
        animators.RemoveGaps();
        for (int i = 0; i < animators.Items.Count; i++)
        {
            if (animators.Items[i] is not { } animator) continue;
            using var scope = Scenes.Within(animator.Object.Scene);
            try { animator.Step(Time.Delta); }
            catch (Exception error) { Log.Exception(error, animator); }
        }
    }

    internal static void Reset()
    {
        animators.Clear();
        Frame = 0;
        AnimatorLog.Reset();
    }
}
