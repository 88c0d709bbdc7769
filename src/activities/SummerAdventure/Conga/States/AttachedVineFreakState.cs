namespace Mobbi.SummerAdventure;

/// <summary>State of a tapped conga dancer that kicks and wriggles on the vine.</summary>
sealed class AttachedVineFreakState() : OneShotState(new AttachedVineState())
{
    static readonly int isOnVine = Animator.Hash("IsOnVine");
    static readonly int swingOnVine = Animator.Hash("SwingOnVine");

    protected override void HandleEnter()
    {
        animator.SetBool(isOnVine, true);
        PlayAnimation(swingOnVine, animator.Freak);
    }

    protected override void HandleExit() => animator.SetBool(isOnVine, false);
}
