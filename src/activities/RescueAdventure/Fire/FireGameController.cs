namespace Mobbi.RescueAdventure;

/// <summary>
/// Controller of the fire station sub-scene. The firemen aim at the fire while it burns, celebrate when it is out, and then aim at each
/// other until the next fire.
/// </summary>
public sealed class FireGameController : AbstractSceneController<FireGameController>
{
    /// <summary>Interval between the notes of the victory fanfare, in seconds.</summary>
    const float NoteInterval = .55f;

    /// <summary>How long the other characters watch a character who runs away, in seconds.</summary>
    const float WatchTime = 3;

    public SoundSource aSource = null!;

    /// <summary>Notes of the victory fanfare after the fire has been put out, in order.</summary>
    public SoundClip[] celebrationClip = [];

    public Fire fire = null!;

    public Fireman fireman1 = null!;
    public Fireman fireman2 = null!;

    public FireDog dog = null!;

    public ParticleSystem[] confettiParticles = [];

    Coroutine? fanfare;

    public bool IsFireAlive { get; private set; }

    Fireman[] Firemen => field ??= [fireman1, fireman2];

    /// <summary>Does nothing. No prompt is needed for an idle player, because the firemen wave on their own.</summary>
    public override void HandleTimeOut() { }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    /// <summary>Makes the firemen aim at the burning fire, and alarms them once per fire. Can be called repeatedly.</summary>
    public void FireAlive()
    {
        foreach (var fireman in Firemen) fireman.SquirtTargetTransform = fire.fireSquirtTarget;
        if (IsFireAlive) return;
        IsFireAlive = true;
        RandomFiremanWave();
        foreach (var fireman in Firemen) fireman.Worry();
    }

    /// <summary>Selects a random fireman to wave for help first.</summary>
    public void RandomFiremanWave() => (GameRandom.Happens(.5f) ? fireman1 : fireman2).firemanWave = true;

    /// <summary>Starts the celebration after the fire has been put out, and makes the firemen aim at each other again.</summary>
    public void FireExtinguished()
    {
        AimAtEachOther();
        if (IsFireAlive)
        {
            foreach (var confetti in confettiParticles) confetti.Play();
            Restart(ref fanfare, CelebrationAudioLoop());
        }
        IsFireAlive = false;
        foreach (var fireman in Firemen) fireman.FireExtinguished();
    }

    /// <summary>Makes the firemen laugh at a character who runs away from the water, and the other characters watch.</summary>
    /// <param name="actor">Character who runs away.</param>
    public void ActorRunningAway(Animal actor)
    {
        foreach (var fireman in Firemen) fireman.Laugh();
        Animal[] watchers = actor is Dog ? [.. Firemen] : [dog];
        foreach (var watcher in watchers) watcher.SetTemporaryObjectOfInterest(actor.HeadTransform, WatchTime, overrideCurrent: true);
    }

    /// <summary>Makes both firemen jump with fright when the alarm bell rings.</summary>
    public void AlarmStartled()
    {
        foreach (var fireman in Firemen) fireman.AlarmStartled();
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
