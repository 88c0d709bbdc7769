namespace Mobbi.WinterHoliday;

/// <summary>Makes a present in the row wiggle to prompt an idle player.</summary>
sealed class PresentPrompt(SantaPresent present)
{
    /// <summary>Idle time before the first present in the row wiggles to prompt the player, in seconds.</summary>
    const float InvitationDelay = 8;

    readonly PresentWiggle wiggle = new(present);
    Coroutine? waiting;

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    public void StoreRestPose() => wiggle.StoreRestPose();

    /// <summary>Restarts the idle timer for the present's prompt.</summary>
    public void Restart() => present.Restart(ref waiting, PromptWhenIdle());

    public void Stop() => waiting?.Stop();

    /// <summary>Wiggles the present and plays the prompt sound.</summary>
    public void Wiggle()
    {
        Grotto.PlayPromptAudio();
        wiggle.Play();
    }

    IEnumerator<Wait> PromptWhenIdle()
    {
        Grotto.ResetIdleTime();
        while (true)
        {
            yield return Wait.NextFrame;
            bool isPromptDue = present.IsInRow && Grotto.IdleTime > present.QueueIndex + InvitationDelay;
            if (!isPromptDue) continue;
            Grotto.ResetIdleTime();
            Wiggle();
        }
    }
}
