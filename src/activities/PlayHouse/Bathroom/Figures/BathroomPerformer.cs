using static Mobbi.PlayHouse.BathroomCharacterState;

namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for characters in the bathroom, with short performances such as laughing, singing or waving. The character is busy until a
/// performance ends.
/// </summary>
abstract class BathroomPerformer : Human
{
    public BathroomController room = null!;
    public BathroomVoice voice = null!;
    public Transform BathtubOccupantFocalPoint = null!;
    public Transform CameraFocalPoint = null!;

    /// <summary>Splash effects around the character, shown while it shakes itself dry.</summary>
    public Splash[] splashes = [];

    /// <summary>
    /// Whether the character is busy with an animation or a line of speech. A busy character ignores taps, and does not walk or hop.
    /// </summary>
    public bool isPerformingInteraction;

    Coroutine? performance;

    public BathroomCharacterState State { get; protected set; } = Idle;

    /// <summary>Makes the character cheer for three seconds.</summary>
    public void Cheer() => Perform("Happy", voice.cheerClips, seconds: 3);

    /// <summary>Plays an animation and a random voice clip, and keeps the character busy for the given number of seconds.</summary>
    void Perform(string trigger, SoundClip[] clips, float seconds)
    {
        this.StartNow(trigger);
        room.PlayAny(clips);
        KeepBusy(seconds, DoneInteraction);
    }

    void DoneInteraction()
    {
        DoneInteractionWithoutCamera();
        TurnToCamera();
    }

    void DoneInteractionWithoutCamera() => room.CancelTimeOut();

    /// <summary>Makes the character laugh as if being tickled.</summary>
    public void Tickle() => Perform("Tickle", voice.laughClips, seconds: 3);

    /// <summary>Makes the character splash in the bathtub and laugh.</summary>
    public void SplashInBath()
    {
        room.spots.Bathtub.Splash();
        Perform("Splash", voice.laughClips, seconds: 1.5f);
    }

    /// <summary>Makes the character look at an object in surprise, with a questioning sound.</summary>
    public void Question(Transform focalPoint)
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 3.5f);
        SetTemporaryObjectOfInterest(focalPoint, timeOut: 2, overrideCurrent: true);
        room.PlayAny(voice.questionClips);
    }

    /// <summary>Makes the character say an urgent "uh-oh".</summary>
    public void Urgent() => room.PlayAny(voice.urgentClips);

    /// <summary>Makes the character show that it needs the toilet.</summary>
    public void HaveToPee()
    {
        room.CancelTimeOut();
        StartPerformance(ShowNeedToPee(), DoneInteractionWithoutCamera);
    }

    /// <summary>Runs a coroutine that keeps the character busy until it ends. Replaces any such coroutine that is still running.</summary>
    void StartPerformance(IEnumerator<Wait> steps, Action? onComplete = null) => Restart(ref performance, RunSteps(steps, onComplete));

    IEnumerator<Wait> RunSteps(IEnumerator<Wait> steps, Action? onComplete)
    {
        isPerformingInteraction = true;
        yield return Wait.For(steps);
        isPerformingInteraction = false;
        if (State == Drying) State = Idle;
        onComplete?.Invoke();
    }

    IEnumerator<Wait> ShowNeedToPee()
    {
        const float Seconds = 3;
        const float SpeechDelay = .9f;
        const float SpeechSeconds = 2.1f;
        ExpressionChange(HumanExpression.Surprised, Seconds);
        base.TurnToCamera();
        this.SetTriggerBriefly("NeedToPee", resetAfter: Seconds);
        yield return Wait.Seconds(SpeechDelay);
        room.PlayAny(voice.needToPeeClips);
        yield return Wait.Seconds(SpeechSeconds);
    }

    /// <summary>Makes the character wave and say hello.</summary>
    public void Greet(Transform point)
    {
        WaveAt(point);
        room.PlayAny(voice.greetingClips);
        KeepBusy(3);
    }

    /// <summary>Makes the character sing to someone.</summary>
    public void Sing(Transform focalPoint) => SpeakTo(focalPoint, voice.singClips);

    void SpeakTo(Transform listener, SoundClip[] clips, Action? onComplete = null)
    {
        float seconds = room.PlayAny(clips).Duration();
        ExpressionChange(HumanExpression.Singing, seconds);
        SetTemporaryObjectOfInterest(listener, seconds, overrideCurrent: true);
        KeepBusy(seconds, onComplete);
    }

    /// <summary>Makes the character chat with whoever is in the bathtub.</summary>
    public void Chat() => SpeakTo(BathtubOccupantFocalPoint, voice.bathChatClips, DoneInteractionWithoutCamera);

    /// <summary>Makes the character fart, and react to it.</summary>
    public void Fart()
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 2);
        room.PlayAny(voice.fartClips);
        SetTemporaryObjectOfInterest(CameraFocalPoint, timeOut: 2, overrideCurrent: true);
        if (State == InBath) room.spots.Bathtub.ShootBubbles();
        KeepBusy(2, () =>
        {
            DoneInteraction();
            FartReaction();
        });
    }

    /// <summary>Makes the character shake itself dry.</summary>
    public void DryOff() => StartPerformance(ShakeDry());

    IEnumerator<Wait> ShakeDry()
    {
        const int ShakeCount = 2;
        const float Pause = .6f;
        const float ShakeSeconds = 1;
        State = Drying;
        base.TurnToCamera();
        for (int shake = 0; shake < ShakeCount; shake++)
        {
            yield return Wait.Seconds(Pause);
            this.StartNow("Shake");
            yield return Wait.Seconds(ShakeSeconds);
            room.PlayAny(room.spots.Bathtub.SplashClips);
            foreach (var splash in splashes) splash.ShowSplash();
            if (shake == 0) room.spots.Rug.Dry();
        }
    }

    /// <summary>Plays the character's reaction to its own fart. By default, the character laughs.</summary>
    protected virtual void FartReaction()
    {
        float seconds = room.PlayAny(voice.laughClips).Duration();
        ExpressionChange(HumanExpression.Pleased, seconds);
        KeepBusy(seconds, DoneInteraction);
    }

    /// <summary>Keeps the character busy for a while, so that it ignores taps and does not walk or hop.</summary>
    /// <param name="seconds">Duration in seconds.</param>
    /// <param name="onComplete">Called when the character is no longer busy.</param>
    protected void KeepBusy(float seconds, Action? onComplete = null) => StartPerformance(Pause(seconds), onComplete);

    static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    protected void StopPerformance() => performance?.Stop();
}
