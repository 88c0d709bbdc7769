namespace Mobbi.FamilyCamping;

/// <summary>Nap of a tired character on a seat at the camp.</summary>
sealed class Nap(CampingFunHuman sleeper)
{
    /// <summary>Delay before a character who has sat down or calmed down falls asleep, in seconds.</summary>
    const float DozeDelay = 2;

    public bool IsInProgress { get; private set; }

    /// <summary>Makes the character fall asleep after a delay. Has no effect if the character cannot sleep then.</summary>
    public void BeginSoon() => sleeper.After(DozeDelay, Begin);

    /// <summary>Makes the character fall asleep and snore. Has no effect if the character cannot sleep now.</summary>
    public void Begin()
    {
        if (!sleeper.CanSleep()) return;
        SetSleeping(true);
        Sound.PlayIfIdle("adultVO_Snore", sleeper.Transform);
    }

    /// <summary>Wakes the character up.</summary>
    public void WakeUp() => SetSleeping(false);

    void SetSleeping(bool isSleeping)
    {
        IsInProgress = isSleeping;
        sleeper.animator.SetBool("isSleeping", isSleeping);
    }
}
