namespace Mobbi.AnimalNurturing;

/// <summary>Behaviour in which the pet sleeps until the alarm clock rings. It only falls asleep if sleep is its current wish.</summary>
public sealed class SleepingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Delay after the pet refuses to sleep before other bricks can be used, in seconds.</summary>
    const float RefusalSeconds = 1;

    bool WantsToSleep => House.thoughtBubble.CurrentThought == Wish.Zzz;

    /// <summary>Makes the pet fall asleep, or refuse if sleep is not its wish. Called when the player sends the pet to sleep.</summary>
    public void SleepOnBed()
    {
        if (House.thoughtBubble.ThoughtBubbleVisible)
        {
            if (WantsToSleep) FallAsleep();
            else RefuseToSleep();
        }
        House.lackOfCare.PauseTimer();
    }

    /// <summary>Wakes up the pet. Called when the alarm clock rings, even if the pet is already awake.</summary>
    public void WakeUp()
    {
        if (WantsToSleep) ReactToEarlyWaking();
        if (House.IsBusy(BusyStates.Asleep)) EndSleep();
        else House.expressions.Show(IncreaseAnnoyance());
        House.behaviours.StartAction(House.care);
        House.lackOfCare.UnpauseTimer();
        House.thoughtBubble.AlarmDisappear();
        // An alarm clock that rings again and again must not postpone the next wish.
        if (!House.thoughtBubble.IsThinking) House.thoughtBubble.StartThinking();
    }

    void ReactToEarlyWaking()
    {
        House.expressions.Show(Expression.Grumpy);
        House.hearts.RemoveHeart();
    }

    void EndSleep()
    {
        House.SetBusy(BusyStates.Asleep, isBusy: false);
        House.expressions.Show(Expression.Happy);
        House.expressions.ResetAnnoyanceLevel();
    }

    void FallAsleep()
    {
        House.expressions.ResetAnnoyanceLevel();
        House.behaviours.StartAction(this);
        Sound.PlayIfIdle(SFX.pets_bedroom_snooze_brick_sounds, Transform);
        House.expressions.Show(Expression.Sleeping);
        House.hearts.AddHeart();
        House.thoughtBubble.ShowAlarmClock();
        House.SetBusy(BusyStates.Asleep, isBusy: true);
        House.brickWobbler.PromptAlarm();
    }

    void RefuseToSleep()
    {
        House.SetBusy(BusyStates.Refusing, isBusy: true);
        var protest = IncreaseAnnoyance();
        House.expressions.Show(protest);
        // A crying pet forgets its wish.
        if (protest == Expression.Crying) After(RefusalSeconds / 2, () => House.thoughtBubble.Disappear());
        House.thoughtBubble.StartThinking();
        After(RefusalSeconds, () => House.SetBusy(BusyStates.Refusing, isBusy: false));
    }

    /// <summary>Raises the pet's annoyance level, and returns the matching facial expression.</summary>
    Expression IncreaseAnnoyance() => House.expressions.IncreaseAnnoyanceLevel() switch
    {
        1 => Expression.Grumpy,
        2 => Expression.Uncomfortable,
        _ => Expression.Crying,
    };
}
