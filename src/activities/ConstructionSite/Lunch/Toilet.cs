namespace Mobbi.ConstructionSite;

/// <summary>Portable toilet. A worker on the seat uses it while the door is closed, and gets a fright if the door is opened.</summary>
public sealed class Toilet : Component, ITriggerEnter
{
    /// <summary>Progress of the opening toilet door at which the worker on the seat gets a fright, from 0 to 1.</summary>
    const float FrightProgress = .8f;

    /// <summary>Delay before a worker on the toilet closes the open door, in seconds.</summary>
    const float CloseDoorDelay = 3;

    public SnapPegToilet snapPeg = null!;
    public Transform doorTransform = null!;

    /// <summary>Spot from which workers hop onto the toilet seat.</summary>
    public Transform floorMark = null!;

    /// <summary>Spot where workers land when they come out of the toilet.</summary>
    public Transform doorstep = null!;

    /// <summary>Spots for the workers waiting for the toilet, in the order of the queue.</summary>
    public Transform[] waitSpots = [];

    /// <summary>Time that a worker takes for a poo, in seconds.</summary>
    public float numberTwoDuration = 10;

    /// <summary>Time that a worker takes for a pee, in seconds.</summary>
    public float numberOneDuration = 6;

    public SoundSource peeLoopSource = null!;
    public ParticleSystem splashParticles = null!;
    public string openClip = "door_open";
    public string closeClip = "door_close";
    public string flushClip = "toilet_flush";
    public string splashClips = "splash_small";
    public string plopClips = "plop";
    public string fartClips = "fart";
    public string pushEffortClips = "vo_character_effort";
    public string pushEndClips = "vo_character_relief";

    readonly ToiletDoor door;

    /// <summary>
    /// Coroutine of the toilet door's current movement, or of the current use of the toilet. Each new coroutine stops the previous one.
    /// </summary>
    Coroutine? currentAction;

    public Toilet() => door = new(this);

    /// <summary>Whether the toilet door is open or opening.</summary>
    public bool IsOpen => door.IsOpen;

    /// <summary>Workers waiting for the toilet, in order of arrival.</summary>
    public List<WorkerAtLunch> Queue { get; } = [];

    public WorkerAtLunch? Occupant => snapPeg.AttachedItem as WorkerAtLunch;

    /// <summary>Worker using the toilet behind the closed door, or null if there is none.</summary>
    public WorkerAtLunch? OccupantDoingBusiness { get; private set; }

    public void OpenDoor() => Restart(ref currentAction, OpenCoroutine());

    IEnumerator<Wait> OpenCoroutine()
    {
        var occupant = Occupant;
        bool isFrightened = false;
        yield return door.Open(onMoved: FrightenOccupant);
        if (!isFrightened)
        {
            // Makes the worker on the seat close the door again. Otherwise, he and the queue would wait forever.
            yield return Wait.Seconds(CloseDoorDelay);
            yield return Wait.Until(() => Occupant is { IsDragged: false });
        }
        CloseDoor(0);

        void FrightenOccupant(float doorProgress)
        {
            if (isFrightened || doorProgress <= FrightProgress) return;
            if (!occupant.IsAlive() || occupant != OccupantDoingBusiness) return;
            isFrightened = true;
            occupant.FreakOut(Camera.GetCameraOf(this).Transform);
        }
    }

    /// <summary>Closes the toilet door after a delay in seconds. A worker on the seat then uses the toilet.</summary>
    public void CloseDoor(float delay) => Restart(ref currentAction, CloseCoroutine(delay));

    IEnumerator<Wait> CloseCoroutine(float delay)
    {
        OccupantDoingBusiness = null;
        yield return Wait.Seconds(delay);
        yield return door.Close();
        if (Occupant is not { } occupant) yield break;
        OccupantDoingBusiness = occupant;
        yield return Wait.For(new ToiletUse(this, occupant).Play());
    }

    public void DoorTapped()
    {
        if (IsOpen) CloseDoor(0);
        else OpenDoor();
    }

    /// <summary>Makes the worker on the toilet wave at a passing worker.</summary>
    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (Occupant is not { } occupant) return;
        if (other.GetInParents<WorkerAtLunch>() is { } passer && passer != occupant)
            occupant.WaveAt(passer.HeadTransform, playHiClip: false);
    }

    /// <summary>
    /// Coroutine that makes the worker on the toilet strain visibly, and then plays a sound unless the door has been opened.
    /// </summary>
    public IEnumerator<Wait> PushAndPlayClip(string clip, WorkerAtLunch workerAtLunch)
    {
        const float ExpressionSeconds = 2.5f;
        workerAtLunch.ResetNeckRotations();
        Play(pushEffortClips);
        workerAtLunch.ExpressionChange(HumanExpression.EmbarrassedRed, ExpressionSeconds);
        workerAtLunch.CloseEyes(ExpressionSeconds);
        yield return Wait.Seconds(1.5f);
        if (IsOpen || OccupantDoingBusiness != workerAtLunch) yield break;
        Play(pushEndClips);
        Play(clip);
        if (clip == plopClips) splashParticles.Emit(5);
    }

    /// <summary>Plays a sound at the toilet.</summary>
    public void Play(string sound) => Sound.Play(sound, Transform);
}
