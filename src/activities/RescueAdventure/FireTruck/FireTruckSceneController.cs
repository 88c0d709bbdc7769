namespace Mobbi.RescueAdventure;

/// <summary>
/// Controller of the fire engine sub-scene. Two firemen jump on board, and the player taps the fire engine to drive it to the finish. After
/// a celebration, another tap starts the next trip.
/// </summary>
public sealed class FireTruckSceneController : AbstractSceneController<FireTruckSceneController>
{
    /// <summary>Minimum duration of the celebration at the finish before a tap can start the next trip, in seconds.</summary>
    const float CelebrationDelay = 4.5f;

    public FireTruck fireTruck = null!;

    public CorvaneController firemanCorvane = null!;

    public DurrinController firemanDurrin = null!;

    /// <summary>Position beside the finish gate where the fireman Corvane lands when he jumps off the fire engine.</summary>
    public Transform corvaneStart = null!;

    public PoliceBike policeBike = null!;

    public BackgroundParalax background = null!;

    public FinishLine finishLine = null!;

    public FireTrucKSliderUI slider = null!;

    public FrontLights frontLights = null!;

    public CelebrationConfetti confetti = null!;

    public SoundSource aSource = null!;

    public SoundClip mainCelebrationAudio = null!;

    /// <summary>Distance between the zoomed-in camera and the fire engine, in units.</summary>
    public float zoomDistance = 9;

    /// <summary>How long the camera stays zoomed in on the fire engine, in seconds.</summary>
    public float zoomHoldTime = 1.6f;

    /// <summary>Smoothing time of the camera's zoom-in, in seconds.</summary>
    public float zoomInTime = .5f;

    /// <summary>Smoothing time of the camera's zoom-out, in seconds.</summary>
    public float zoomOutTime = .9f;

    public Transform cameraZoomTarget = null!;

    Coroutine? celebration;
    Coroutine? music;
    Coroutine? restartDelay;

    /// <summary>The two firemen who ride on the fire engine.</summary>
    public TruckFireman[] Firemen => field ??= [firemanCorvane, firemanDurrin];

    /// <summary>Whether both firemen are on board.</summary>
    public bool IsTruckLoaded => firemanCorvane.IsOnTruck && firemanDurrin.IsOnTruck;

    /// <summary>Whether a tap on the fire engine starts the next trip.</summary>
    public bool CanRestart { get; private set; }

    public override void HandleTimeOut() { }

    /// <summary>Restores the sub-scene when the player returns: the firemen are on board, or still celebrating at the finish.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (fireTruck.State == TruckState.NotArrived) return;
        firemanDurrin.StandOnTruck();
        if (fireTruck.IsFinishing)
        {
            finishLine.PlaceAtFinish();
            firemanCorvane.StandAt(corvaneStart);
        }
        else firemanCorvane.StandOnTruck();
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
            foreach (var fireman in Firemen) fireman.JumpOnDelay();
        }
        else if (fireTruck.State == TruckState.Celebrating) Celebrate();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraReset();
        celebration?.Stop();
        music?.Stop();
        restartDelay?.Stop();
        fireTruck.HandleTransitionAway();
        slider.Hide(comesBack: false);
    }

    /// <summary>Briefly zooms the camera in on the fire engine.</summary>
    public void ZoomIn() =>
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(cameraZoomTarget.Position, zoomDistance, zoomHoldTime, zoomInTime, zoomOutTime);

    public void CameraReset() => CameraEffects.Instance.AliveOrNull()?.ResetCamera();

    /// <summary>Rotates the wheels of the fire engine and the police bike to match the scrolling road.</summary>
    /// <param name="distance">Distance that the road has scrolled, in units.</param>
    public void RollWheels(float distance)
    {
        // The vehicles stay in place on the screen while the road scrolls, so their wheels do not turn on their own.
        fireTruck.animator.RollWheelsBy(distance);
        policeBike.animator.RollWheelsBy(distance);
    }

    /// <summary>Scrolls the finish gate into view, stops the fire engine there, and starts the celebration.</summary>
    public void RevealFinish()
    {
        slider.Hide(comesBack: true);
        frontLights.TurnOff();
        finishLine.Reveal(() =>
        {
            fireTruck.StopAtFinish();
            Celebrate();
            firemanCorvane.JumpTo(corvaneStart);
        });
    }

    /// <summary>Ends the celebration at the finish when the next trip begins.</summary>
    public void EndCelebration()
    {
        CanRestart = false;
        celebration?.Stop();
    }

    protected override void Prepare()
    {
        if (fireTruck.State != TruckState.NotArrived) policeBike.HideImmediately();
    }

    void Celebrate()
    {
        CanRestart = false;
        Restart(ref music, CelebrationAudio());
        Restart(ref celebration, CelebrationLoop());
        After(ref restartDelay, CelebrationDelay, () => CanRestart = true);
    }

    IEnumerator<Wait> CelebrationLoop()
    {
        while (true)
        {
            firemanCorvane.PlayCelebration();
            finishLine.backgroundFireman.SetTriggerBriefly("Happy", resetAfter: .3f);
            yield return Wait.Seconds(1.5f);
            firemanDurrin.PlayCelebration();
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
