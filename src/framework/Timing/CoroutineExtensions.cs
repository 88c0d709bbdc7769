namespace Mobbi;

/// <summary>More about steps that take time. To begin some, see <c>Over</c>, <c>After</c> and <c>Restart</c> of each component.</summary>
public static class CoroutineExtensions
{
    public static void Stop(params ReadOnlySpan<Coroutine?> routines)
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
