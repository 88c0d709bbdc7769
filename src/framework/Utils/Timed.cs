namespace Mobbi;

/// <summary>Lets a component take steps that last. Those with a handle take the place of the steps that it held.</summary>
public static class Timed
{
    /// <summary>Acts later, unless the object has been switched off by then.</summary>
    public static Routine After(this Component owner, float seconds, Action act) => owner.Run(Utils.DoAfter(seconds, act));

    /// <inheritdoc cref="After(Component, float, Action)"/>
    public static void After(this Component owner, ref Routine? handle, float seconds, Action act) =>
        owner.Restart(ref handle, Utils.DoAfter(seconds, act));

    /// <summary>For a routine to wait for: a step in every frame with the share of the time that has passed, and a last one with 1.</summary>
    public static Wait Over(this Component owner, float seconds, Action<float> step) =>
        Wait.For(owner.Run(Utils.DoActionForDuration(seconds, step)));

    /// <summary>The same by itself.</summary>
    public static void Over(this Component owner, ref Routine? handle, float seconds, Action<float> step, Action? done = null) =>
        owner.Restart(ref handle, Utils.DoActionForDuration(seconds, step, done));

    public static void Restart(this Component owner, ref Routine? handle, IEnumerator<Wait> steps)
    {
        var last = handle;
        last?.Stop();
        var next = owner.Run(steps);
        // Steps that end at once may have put their successor there.
        if (next.IsRunning || handle == last) handle = next;
    }

    public static void Stop(params ReadOnlySpan<Routine?> routines)
    {
        foreach (var routine in routines) routine?.Stop();
    }

    /// <summary>Sets a trigger, and takes it back if no movement has taken it in time. Older figures have this themselves.</summary>
    public static void Trigger(this Component owner, Animator animator, string trigger, float resetAfter = .3f)
    {
        animator.SetTrigger(trigger);
        owner.Run(Utils.ResetTrigger(animator, trigger, resetAfter));
    }
}
