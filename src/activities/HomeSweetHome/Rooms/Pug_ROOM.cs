namespace Mobbi.HomeSweetHome;

/// <summary>Dog in the bedroom. A tap sends it to its cushion to sleep, and another tap wakes it.</summary>
public sealed class Pug_ROOM : RoomPet
{
    /// <summary>Time after falling asleep or waking up during which a tap only makes the dog snuffle or pant, in seconds.</summary>
    const float TapCooldownSeconds = 5;

    /// <summary>Maximum distance from the cushion for the dog to count as lying on it, in units.</summary>
    const float OnCushionDistance = .1f;

    /// <summary>Sleeping position on the dog's cushion.</summary>
    public Transform couchTransform = null!;

    public ParticleSystem sleepingParticles = null!;

    /// <summary>Cooldown during which taps neither wake the dog nor send it to sleep.</summary>
    Cooldown tapCooldown;

    public bool IsAsleep => CurrentState is NapState;

    public void GoToSleepOnCouch()
    {
        if (IsAsleep || IsBusy) return;
        Sound.PlayIfIdle(SFX.hh_mobbi_dog_bark, Transform);
        StartTaskOnTap(LieDown);
    }

    public void WakeUp()
    {
        if (IsAsleep) TrySetState(new IdleState());
    }

    protected override void HandleTap()
    {
        // The dog only makes a sound if it is on its way to the cushion, or has just fallen asleep or woken up.
        if (IsBusy || tapCooldown.IsActive)
            Sound.PlayIfIdle(IsAsleep ? SFX.hh_mobbi_pug_bark_snuffle : SFX.hh_mobbi_dog_panting, Transform);
        else if (IsAsleep) WakeUp();
        else GoToSleepOnCouch();
    }

    void StartTapCooldown() => tapCooldown.Start(this, TapCooldownSeconds);

    IEnumerator<Wait> LieDown(FigureTask task)
    {
        if (Vector3.Distance(Transform.Position, couchTransform.Position) > OnCushionDistance)
        {
            yield return task.TurnTo(couchTransform);
            yield return task.Seek(couchTransform, stoppingDistance: 1);
            yield return task.HopTo(() => couchTransform);
            yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        }
        TrySetState(new NapState(this));
    }

    /// <summary>State of the dog sleeping on its cushion and snoring.</summary>
    sealed class NapState(Pug_ROOM dog) : SleepingState
    {
        protected override void HandleEnter()
        {
            base.HandleEnter();
            dog.sleepingParticles.Play();
            Sound.PlayIfIdle(SFX.hh_dog_snoring, dog.Transform);
            dog.StartTapCooldown();
        }

        protected override void HandleExit()
        {
            base.HandleExit();
            dog.sleepingParticles.Stop();
            Sound.Stop(SFX.hh_dog_snoring);
            Sound.PlayIfIdle(SFX.hh_mobbi_dog_bark, dog.Transform);
            // Resets the dog after a drag, so that it reacts to the next tap immediately.
            if (dog.IsDragging) dog.tapCooldown = default;
            else dog.StartTapCooldown();
        }

        // Does nothing, because the dog handles taps itself.
        protected override void HandleTap(PointerEvent? touchData) { }
    }
}
