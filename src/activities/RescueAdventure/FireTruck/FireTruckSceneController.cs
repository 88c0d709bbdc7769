namespace Mobbi.RescueAdventure;

/// <summary>
/// One trip after the other: two firemen jump onto the engine, the child drives it by tapping, and at the finish there is a party until a
/// tap begins the next trip.
/// </summary>
public sealed class FireTruckSceneController : AbstractSceneController<FireTruckSceneController>
{
    /// <summary>Seconds of party before a tap may end it.</summary>
    const float CelebrationDelay = 4.5f;

    public FireTruck fireTruck = null!;

    public CorvaneController corvane = null!;

    public DurrinController durrin = null!;

    /// <summary>Where Corvane jumps off to at the finish.</summary>
    public Transform corvaneStart = null!;

    public PoliceBike policeBike = null!;

    public BackgroundParalax background = null!;

    public FinishLine finish = null!;

    public FireTrucKSliderUI slider = null!;

    public FrontLights frontLights = null!;

    public CelebrationConfetti confetti = null!;

    public SoundSource aSource = null!;

    public SoundClip mainCelebrationAudio = null!;

    /// <summary>The camera comes that near when the engine sets out, for so many seconds; and those in which it comes and goes.⧉4</summary>
    public float zoomDistance = 9;
    public float zoomDuration = 1.6f;
    public float zoomIn = .5f;
    public float zoomOut = .9f;

    public Transform cameraZoomTarget = null!;

    Coroutine? party;
    Coroutine? music;
    Coroutine? patience;

    /// <summary>Both firemen are on board.</summary>
    public bool IsTruckLoaded => corvane.IsOnTruck && durrin.IsOnTruck;

    /// <summary>The next tap may begin a new trip.</summary>
    public bool MayRestart { get; private set; }

    public override void HandleTimeOut() { }

    /// <summary>Whatever was going on when the child left has come to its end: all are on board, or still at the party.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (fireTruck.State == TruckState.NotArrived) return;
        durrin.Board();
        if (fireTruck.IsFinishing)
        {
            finish.Arrive();
            corvane.StandAt(corvaneStart);
        }
        else corvane.Board();
        fireTruck.Park();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confetti.HandleOnTransitionComplete();
        policeBike.HandleTransitionInComplete();
        slider.Show();
        if (fireTruck.State == TruckState.NotArrived)
        {
            fireTruck.Enter();
            corvane.JumpOnDelay();
            durrin.JumpOnDelay();
        }
        else if (fireTruck.State == TruckState.Celebrating) Celebrate();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraReset();
        party?.Stop();
        music?.Stop();
        patience?.Stop();
        fireTruck.HandleTransitionAway();
        slider.Hide(comesBack: false);
    }

    public void ZoomIn() =>
        CameraEffects.Instance.OrNull()?.ZoomFocus(cameraZoomTarget.Position, zoomDistance, zoomDuration, zoomIn, zoomOut);

    public void CameraReset() => CameraEffects.Instance.OrNull()?.ResetCamera();

    /// <summary>The trip is done: the finish comes in sight, and the engine stops before it.</summary>
    public void RevealFinish()
    {
        slider.Hide(comesBack: true);
        frontLights.TurnOff();
        finish.Reveal(() =>
        {
            fireTruck.StopAtFinish();
            Celebrate();
            corvane.JumpTo(corvaneStart);
        });
    }

    /// <summary>For the next trip.</summary>
    public void EndCelebration()
    {
        MayRestart = false;
        party?.Stop();
    }

    protected override void Prepare()
    {
        if (fireTruck.State != TruckState.NotArrived) policeBike.Leave();
    }

    void Celebrate()
    {
        MayRestart = false;
        Restart(ref music, CelebrationAudio());
        Restart(ref party, CelebrationLoop());
        After(ref patience, CelebrationDelay, () => MayRestart = true);
    }

    IEnumerator<Wait> CelebrationLoop()
    {
        while (true)
        {
            corvane.FiremanCelebration();
            finish.backgroundFireman.Trigger("Happy", .3f);
            yield return Wait.Seconds(1.5f);
            durrin.FiremanCelebration();
            yield return Wait.Seconds(.5f);
        }
    }

    IEnumerator<Wait> CelebrationAudio()
    {
        confetti.RevealConfetti();
        for (int i = 0; i < 3; i++)
        {
            aSource.PlayOneShot(mainCelebrationAudio);
            yield return Wait.Seconds(.75f);
        }
    }
}
