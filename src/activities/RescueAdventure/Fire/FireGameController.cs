namespace Mobbi.RescueAdventure;

/// <summary>
/// Tells the firemen what to mind: the fire while it burns, each other when it is out. Each time that it has been put out there is a
/// celebration, and it will be lit again.
/// </summary>
public sealed class FireGameController : AbstractSceneController<FireGameController>
{
    /// <summary>Seconds from one note of the fanfare to the next, and that somebody who runs is watched.⧉2</summary>
    const float NoteInterval = .55f;
    const float WatchTime = 3;

    public SoundSource aSource = null!;

    /// <summary>A fanfare, one after the other.</summary>
    public SoundClip[] celebrationClip = [];

    public Fire fire = null!;

    public Fireman fireman1 = null!;
    public Fireman fireman2 = null!;

    public FireDog dog = null!;

    public ParticleSystem[] confettiParticles = [];

    Coroutine? fanfare;

    public bool IsFireAlive { get; private set; }

    /// <summary>Who has nothing to put out waves by himself.</summary>
    public override void HandleTimeOut() { }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    /// <summary>The fire burns, and tells so again and again.</summary>
    public void FireAlive()
    {
        fireman1.SquirtTargetTransform = fireman2.SquirtTargetTransform = fire.fireSquirtTarget;
        if (IsFireAlive) return;
        IsFireAlive = true;
        RandomFiremanWave();
        fireman1.Worry();
        fireman2.Worry();
    }

    /// <summary>One of them will wave for help.</summary>
    public void RandomFiremanWave() => (Chance.Happens(.5f) ? fireman1 : fireman2).firemanWave = true;

    public void FireExtinguished()
    {
        AimAtEachOther();
        if (IsFireAlive)
        {
            foreach (var confetti in confettiParticles) confetti.Play();
            Restart(ref fanfare, CelebrationAudioLoop());
        }
        IsFireAlive = false;
        fireman1.FireExtinguished();
        fireman2.FireExtinguished();
    }

    /// <summary>Somebody runs away from water, which is very funny.</summary>
    public void ActorRunningAway(Animal actor)
    {
        fireman1.Laugh();
        fireman2.Laugh();
        if (actor is Dog)
        {
            fireman1.SetTemporaryObjectOfInterest(actor.HeadTransform, WatchTime, true);
            fireman2.SetTemporaryObjectOfInterest(actor.HeadTransform, WatchTime, true);
        }
        else dog.SetTemporaryObjectOfInterest(actor.HeadTransform, WatchTime, true);
    }

    public void AlarmStartled()
    {
        fireman1.AlarmStartled();
        fireman2.AlarmStartled();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        AimAtEachOther();
    }

    void AimAtEachOther()
    {
        fireman1.SquirtTargetTransform = fireman2.HeadTransform;
        fireman2.SquirtTargetTransform = fireman1.HeadTransform;
    }

    IEnumerator<Wait> CelebrationAudioLoop()
    {
        try
        {
            foreach (var clip in celebrationClip)
            {
                aSource.Pitch = clip == celebrationClip[^1] ? 1.2f : 1;
                aSource.PlayOneShot(clip);
                yield return Wait.Seconds(NoteInterval);
            }
        }
        finally { aSource.Pitch = 1; }
    }
}
