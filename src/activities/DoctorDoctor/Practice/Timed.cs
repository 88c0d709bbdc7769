namespace Mobbi.DoctorDoctor;

/// <summary>Steps that take time. Those with a handle take the place of the one that it held.</summary>
static class Timed
{
    public static Routine After(this Component owner, float seconds, Action act) => owner.Run(Utils.DoAfter(seconds, act));

    public static void After(this Component owner, ref Routine? handle, float seconds, Action act) =>
        owner.Restart(ref handle, Utils.DoAfter(seconds, act));

    public static Wait Over(this Component owner, float seconds, Action<float> step) =>
        Wait.For(owner.Run(Utils.DoActionForDuration(seconds, step)));

    public static void Over(this Component owner, ref Routine? handle, float seconds, Action<float> step, Action? done = null) =>
        owner.Restart(ref handle, Utils.DoActionForDuration(seconds, step, done));

    public static void Restart(this Component owner, ref Routine? handle, IEnumerator<Wait> steps)
    {
        handle?.Stop();
        handle = owner.Run(steps);
    }

    /// <summary>The share of a time, frame by frame, for a move that has to end with the routine that it is part of.</summary>
    public static IEnumerable<float> Shares(float seconds)
    {
        for (float time = 0; time < seconds; time += Time.Delta) yield return time / seconds;
        yield return 1;
    }

    public static void Stop(params ReadOnlySpan<Routine?> routines)
    {
        foreach (var routine in routines) routine?.Stop();
    }

    /// <summary>Sets a trigger, and takes it back if no movement has taken it soon.</summary>
    public static void Trigger(this Component owner, Animator animator, string trigger)
    {
        animator.SetTrigger(trigger);
        owner.Run(Utils.ResetTrigger(animator, trigger, .3f));
    }
}
