namespace Mobbi.ConstructionSite;

/// <summary>
/// The site toilet. Whoever sits in it does his business once the door is shut, and gets a fright if it is opened meanwhile.
/// </summary>
public sealed class Toilet : Component, ITriggerEnter
{
    /// <summary>Degrees a second, and the least swing that is heard.⧉2</summary>
    const float DoorSpeed = 140;
    const float MinAudibleSwing = 20;

    /// <summary>Seconds before an open door until the sitter shuts it himself.</summary>
    const float CloseDoorDelay = 3;

    static readonly Quaternion fullyOpenRotation = Angle.Euler(0, -150, 0);

    public SnapPegToilet snapPeg = null!;
    public Transform doorTransform = null!;

    /// <summary>From where workers hop in, and where they land when they come out.⧉2</summary>
    public Transform floorMark = null!;
    public Transform doorstep = null!;

    /// <summary>Where they wait as long as it is taken, the next one first.</summary>
    public Transform[] waitSpots = [];

    public float numberTwoDuration = 10;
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

    /// <summary>The door and the business never go on together: whichever begins ends the other.</summary>
    Coroutine? currentAction;

    /// <summary>Open, or on its way there.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Those who need it, in the order in which they came.</summary>
    public List<WorkerAtLunch> Queue { get; } = [];

    public WorkerAtLunch? Occupant => snapPeg.AttachedItem as WorkerAtLunch;

    public WorkerAtLunch? OccupantDoingBusiness { get; private set; }

    public void OpenDoor() => Restart(ref currentAction, OpenCoroutine());

    public void CloseDoor(float delay) => Restart(ref currentAction, CloseCoroutine(delay));

    public void DoorTapped()
    {
        if (IsOpen) CloseDoor(0);
        else OpenDoor();
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (Occupant is { } occupant && other.GetAbove<WorkerAtLunch>() is { } passer && passer != occupant)
            occupant.WaveAt(passer.HeadTransform, playHiClip: false);
    }

    IEnumerator<Wait> OpenCoroutine()
    {
        IsOpen = true;
        var occupant = Occupant;
        bool isFrightened = false;
        yield return Swing(fullyOpenRotation, openClip, Easing.Back.Out, way =>
        {
            if (isFrightened || way <= .8f || !occupant.IsAlive() || occupant != OccupantDoingBusiness) return;
            isFrightened = true;
            occupant.FreakOut(Camera.For(this).Transform);
        });
        if (!isFrightened)
        {
            // Whoever sits there pulls it shut, or he and all who wait for him would stay for ever.
            yield return Wait.Seconds(CloseDoorDelay);
            yield return Wait.Until(() => Occupant is { IsDragged: false });
        }
        CloseDoor(0);
    }

    IEnumerator<Wait> CloseCoroutine(float delay)
    {
        OccupantDoingBusiness = null;
        yield return Wait.Seconds(delay);
        IsOpen = false;
        yield return Swing(Quaternion.Identity, closeClip, Easing.Bounce.Out);
        if (Occupant is not { } occupant) yield break;
        OccupantDoingBusiness = occupant;
        Restart(ref currentAction, Chance.Range(0, 4) == 0 ? NumberOne(occupant) : NumberTwo(occupant));
    }

    /// <param name="watch">Hears how far the door is.</param>
    Coroutine Swing(Quaternion to, string sound, Func<float, float> ease, Action<float>? watch = null)
    {
        var from = doorTransform.LocalRotation;
        float angle = Angle.Between(from, to);
        float seconds = angle / DoorSpeed;
        if (angle > MinAudibleSwing) Play(sound);
        return Over(seconds, progress =>
        {
            float way = ease(progress);
            doorTransform.LocalRotation = Blend.LerpUnclamped(from, to, way);
            watch?.Invoke(way);
        });
    }

    IEnumerator<Wait> NumberOne(WorkerAtLunch occupant)
    {
        yield return Wait.Seconds(1);
        try
        {
            peeLoopSource.Play();
            occupant.ExpressionChange(HumanExpression.Pleased, numberOneDuration);
            occupant.CloseEyes(numberOneDuration - 1);
            yield return Wait.Seconds(numberOneDuration - 3);
            if (Chance.Happens(.5f)) Play(fartClips);
            yield return Wait.Seconds(3);
        }
        finally
        {
            peeLoopSource.Stop();
            occupant.ReleaseExpression();
        }
        Restart(ref currentAction, Flush(occupant));
    }

    IEnumerator<Wait> NumberTwo(WorkerAtLunch occupant)
    {
        float time = 0;
        for (float pause = 1; time + pause < numberTwoDuration; pause = Chance.Range(3, 5f))
        {
            yield return Wait.Seconds(pause);
            time += pause;
            int roll = Chance.Range(0, 5);
            if (roll == 0) Play(fartClips);
            else Run(PushAndPlayClip(roll == 1 ? fartClips : plopClips, occupant));
        }
        yield return Wait.Seconds(numberTwoDuration - time);
        Restart(ref currentAction, Flush(occupant));
    }

    IEnumerator<Wait> PushAndPlayClip(string clip, WorkerAtLunch workerAtLunch)
    {
        workerAtLunch.ResetNeckRotations();
        Play(pushEffortClips);
        workerAtLunch.ExpressionChange(HumanExpression.EmbarrassedRed, 2.5f);
        workerAtLunch.CloseEyes(2.5f);
        yield return Wait.Seconds(1.5f);
        if (IsOpen || OccupantDoingBusiness != workerAtLunch) yield break;
        Play(pushEndClips);
        Play(clip);
        if (clip == plopClips) splashParticles.Emit(5);
    }

    IEnumerator<Wait> Flush(WorkerAtLunch occupant)
    {
        yield return Wait.Seconds(1);
        Play(flushClip);
        Play(splashClips);
        splashParticles.Emit(16);
        yield return Wait.Seconds(3);
        if (Occupant == occupant) occupant.FinishToilet();
    }

    void Play(string sound) => Sound.Play(sound, Transform);
}
