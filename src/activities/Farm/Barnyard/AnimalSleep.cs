namespace Mobbi.Farm;

/// <summary>Controls a barnyard animal's sleep, including its animation and the particle effect above its head.</summary>
sealed class AnimalSleep(FarmCharacter animal)
{
    const string IsAsleepParameter = "IsAsleep";
    const string IsEyesOpenParameter = "IsEyesOpen";

    /// <summary>Time from opening its eyes until the animal is awake, in seconds.</summary>
    const float WakeUpTime = .2f;

    public bool IsAsleep => animal.animator.GetBool(IsAsleepParameter);

    public void OpenEyes() => animal.animator.SetBool(IsEyesOpenParameter, true);

    public void Begin(bool instantly)
    {
        if (!instantly) animal.animator.SetTrigger("DoSleepy");
        animal.animator.SetBool(IsEyesOpenParameter, false);
        animal.animator.SetBool(IsAsleepParameter, true);
    }

    /// <summary>Wakes the animal.</summary>
    /// <param name="onAwake">Called once the animal is awake.</param>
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
