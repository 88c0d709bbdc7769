namespace Mobbi;

/// <summary>
/// Extension methods for coroutines. To start one, use the methods <c>Over</c>, <c>After</c> and <c>Restart</c> of a component.
/// </summary>
public static class CoroutineExtensions
{
    /// <summary>Stops all given coroutines. Null values are ignored.</summary>
    public static void Stop(params ReadOnlySpan<Coroutine?> routines)
    {
        foreach (var routine in routines) routine?.Stop();
    }

    /// <summary>Sets an animator trigger, and resets it after a delay if no transition has used it by then.</summary>
    /// <param name="resetAfter">Delay in seconds.</param>
    public static void SetTriggerBriefly(this Component owner, Animator animator, string trigger, float resetAfter = .3f)
    {
        animator.SetTrigger(trigger);
        owner.RunCoroutine(Utils.ResetTrigger(animator, trigger, resetAfter));
    }
}
