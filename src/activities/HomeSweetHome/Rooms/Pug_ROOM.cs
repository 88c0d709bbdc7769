namespace Mobbi.HomeSweetHome;

/// <summary>The dog of the bedroom: a tap sends it to its cushion, where it sleeps until the next one.</summary>
public sealed class Pug_ROOM : RoomTottle
{
    const float Pause = 5;

    public Transform couchTransform = null!;
    public ParticleSystem sleepingParticles = null!;

    Coroutine? resting;

    public bool IsAsleep => CurrentState is Nap;

    public void GoToSleepOnCouch()
    {
        if (IsAsleep || IsBusy) return;
        Sound.PlayIfIdle(SFX.hh_mobbi_dog_bark, Transform);
        Do(LieDown);
    }

    public void WakeUp()
    {
        if (IsAsleep) TrySetState(new IdleState());
    }

    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    protected override void HandleTap()
    {
        // On its way, or only just asleep or up, it does not change its mind.
        if (IsBusy || resting is { IsRunning: true })
            Sound.PlayIfIdle(IsAsleep ? SFX.hh_mobbi_pug_bark_snuffle : SFX.hh_mobbi_dog_panting, Transform);
        else if (IsAsleep) WakeUp();
        else GoToSleepOnCouch();
    }

    void StartPause() => After(ref resting, Pause, static () => { });

    IEnumerator<Wait> LieDown(FigureTask task)
    {
        if (Vector3.Distance(Transform.Position, couchTransform.Position) > .1f)
        {
            yield return task.TurnTo(couchTransform);
            yield return task.Seek(couchTransform, 1);
            yield return task.HopTo(() => couchTransform);
            yield return task.TurnTo(Camera.For(this).Transform);
        }
        TrySetState(new Nap(this));
    }

    sealed class Nap(Pug_ROOM dog) : SleepingState
    {
        protected override void HandleEnter()
        {
            base.HandleEnter();
            dog.sleepingParticles.Play();
            Sound.PlayIfIdle(SFX.hh_dog_snoring, dog.Transform);
            dog.StartPause();
        }

        protected override void HandleExit()
        {
            base.HandleExit();
            dog.sleepingParticles.Stop();
            Sound.Stop(SFX.hh_dog_snoring);
            Sound.PlayIfIdle(SFX.hh_mobbi_dog_bark, dog.Transform);
            // Picked up, it is wide awake.
            if (dog.IsDragging) dog.resting?.Stop();
            else dog.StartPause();
        }

        // The dog wakes itself.
        protected override void HandleTap(PointerEvent? touchData) { }
    }
}
