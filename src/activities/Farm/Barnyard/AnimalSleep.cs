namespace Mobbi.Farm;

/// <summary>Controls the sleep of a barnyard animal: its animator, and the particle effect above its head.</summary>
sealed class AnimalSleep(FarmCharacter animal)
{
    const string IsAsleepParameter = "IsAsleep";
    const string IsEyesOpenParameter = "IsEyesOpen";

    /// <summary>Time that the animal takes to wake up after opening its eyes, in seconds.</summary>
    const float WakeUpTime = .2f;

    public bool IsAsleep => animal.animator.GetBool(IsAsleepParameter);

    public void OpenEyes() => animal.animator.SetBool(IsEyesOpenParameter, true);

    public void Begin(bool instantly)
    {
        if (!instantly) animal.animator.SetTrigger("DoSleepy");
        animal.animator.SetBool(IsEyesOpenParameter, false);
        animal.animator.SetBool(IsAsleepParameter, true);
    }

    /// <summary>Wakes the animal up.</summary>
    /// <param name="onAwake">Called when the animal is awake.</param>
    public void End(bool instantly, Action onAwake)
    {
        if (!instantly) animal.animator.SetTrigger("DoWakeUp");
        OpenEyes();
        animal.After(instantly ? 0 : WakeUpTime, () =>
        {
            animal.animator.SetBool(IsAsleepParameter, false);
            HideEffect();
            onAwake();
        });
    }

    public void ShowEffect() => animal.sleepingEffect.Rate = GameRandom.Range(.5f, 1);

    public void HideEffect() => animal.sleepingEffect.Rate = 0;
}
