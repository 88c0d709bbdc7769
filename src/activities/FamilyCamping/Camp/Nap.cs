namespace Mobbi.FamilyCamping;

/// <summary>Nap of a tired figure on a seat at the camp.</summary>
sealed class Nap(CampingFunHuman sleeper)
{
    /// <summary>Delay before a figure that has sat down or calmed down falls asleep, in seconds.</summary>
    const float DozeDelay = 2;

    public bool IsInProgress { get; private set; }

    /// <summary>Makes the figure fall asleep after a delay. Has no effect if the figure cannot sleep at that time.</summary>
    public void BeginSoon() => sleeper.After(DozeDelay, Begin);

    /// <summary>Makes the figure fall asleep and snore. Has no effect if the figure cannot sleep now.</summary>
    public void Begin()
    {
        if (!sleeper.CanSleep()) return;
        SetSleeping(true);
        Sound.PlayIfIdle("adultVO_Snore", sleeper.Transform);
    }

    /// <summary>Wakes the figure up.</summary>
    public void WakeUp() => SetSleeping(false);

    void SetSleeping(bool isSleeping)
    {
        IsInProgress = isSleeping;
        sleeper.animator.SetBool("isSleeping", isSleeping);
    }
}
