namespace Mobbi.PlayHouse;

/// <summary>Building blocks of the house's routines.</summary>
static class Timed
{
    /// <summary>The share of the time that has passed, for a loop that waits one frame in each turn. The last share is 1.</summary>
    public static IEnumerable<float> During(float seconds)
    {
        for (float time = 0; time < seconds; time += Time.Delta) yield return time / seconds;
        yield return 1;
    }

    /// <summary>Runs these steps in place of those that the field holds.</summary>
    public static void Restart(this Component owner, ref Routine? routine, IEnumerator<Wait> steps)
    {
        routine?.Stop();
        var next = owner.Run(steps);
        // Steps that end at once may have put their successor there.
        if (next.IsRunning) routine = next;
    }

    /// <summary>Acts later, unless the object has been switched off by then.</summary>
    public static Routine After(this Component owner, float seconds, Action act) => owner.Run(Utils.DoAfter(seconds, act));

    /// <summary>Tells an action the share of the time in each frame, and 1 in the last.</summary>
    public static IEnumerator<Wait> Over(float seconds, Action<float> act, Action? then = null) => Utils.DoActionForDuration(seconds, act, then);

    /// <summary>From where it is to a pose that may move meanwhile, in a bow so high.</summary>
    public static IEnumerator<Wait> Flight(Transform thing, Transform target, float seconds, float bow, Func<float, float>? ease = null,
        Action? then = null)
    {
        var (from, turned) = (thing.Position, thing.Rotation);
        return Over(seconds, share =>
        {
            float way = ease?.Invoke(share) ?? share;
            thing.SetPose(Vector3.Lerp(from, target.Position, way).Add(y: bow * Timing.Arc(share, 0, 1)), Blend.Between(turned, target.Rotation, way));
        }, then);
    }

    /// <summary>Starts a movement now or not at all, also if the figure has just been told to go idle.</summary>
    public static void Trigger(this OlderFigure figure, string trigger, float resetAfter = .2f)
    {
        figure.Animator!.ResetTrigger("Idle");
        figure.Animator.SetTrigger(trigger);
        figure.ResetTrigger(trigger, resetAfter);
    }

    public static float Duration(this SoundClip? clip) => (float)(clip?.Seconds ?? 0);

    public static void Show(this Splash splash) => splash.Object.IsActive = true;
}
