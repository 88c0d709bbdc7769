namespace Mobbi.RescueAdventure;

/// <summary>
/// Controller of the fire station sub-scene. While the fire is burning, the firemen aim at it. When it is out, they celebrate, and then aim
/// at each other until the next fire.
/// </summary>
public sealed class FireGameController : AbstractSceneController<FireGameController>
{
    /// <summary>Interval between the notes of the fanfare that is played when the fire is out, in seconds.</summary>
    const float NoteInterval = .55f;

    /// <summary>Time that the other characters spend watching a character who is running away, in seconds.</summary>
    const float WatchTime = 3;

    public SoundSource aSource = null!;

    /// <summary>Notes of the fanfare that is played when the fire is out, in order.</summary>
    public SoundClip[] celebrationClip = [];

    public Fire fire = null!;

    public Fireman fireman1 = null!;
    public Fireman fireman2 = null!;

    public FireDog dog = null!;

    public ParticleSystem[] confettiParticles = [];

    Coroutine? fanfare;

    public bool IsFireAlive { get; private set; }

    Fireman[] Firemen => field ??= [fireman1, fireman2];

    /// <summary>Does nothing when the player is idle, because the firemen wave on their own while there is no fire.</summary>
    public override void HandleTimeOut() { }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    /// <summary>
    /// Makes the firemen aim at the fire. The first call for each fire also alarms them. Called repeatedly while the fire is burning.
    /// </summary>
    public void FireAlive()
    {
        foreach (var fireman in Firemen) fireman.SquirtTargetTransform = fire.fireSquirtTarget;
        if (IsFireAlive) return;
        IsFireAlive = true;
        RandomFiremanWave();
        foreach (var fireman in Firemen) fireman.Worry();
    }

    /// <summary>Makes a random fireman wave for help.</summary>
    public void RandomFiremanWave() => (GameRandom.Happens(.5f) ? fireman1 : fireman2).firemanWave = true;

    /// <summary>Starts the celebration, and makes the firemen aim at each other. Called when the fire has been put out.</summary>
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

    /// <summary>
    /// Makes the firemen laugh, and the other characters look at the runaway. Called when a character runs away from the water.
    /// </summary>
    public void ActorRunningAway(Animal actor)
    {
        foreach (var fireman in Firemen) fireman.Laugh();
        Animal[] watchers = actor is Dog ? [.. Firemen] : [dog];
        foreach (var watcher in watchers) watcher.SetTemporaryObjectOfInterest(actor.HeadTransform, WatchTime, overrideCurrent: true);
    }

    /// <summary>Makes both firemen hop with fright. Called when the player rings the alarm bell.</summary>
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
