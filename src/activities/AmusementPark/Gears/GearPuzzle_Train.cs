namespace Mobbi.AmusementPark;

/// <summary>
/// Train of the gear puzzle, above the board. The train enters when a level begins, and waits at its stop until the large gear pushes it.
/// At the end of the track, it leaves the view by itself.
/// </summary>
sealed class GearPuzzle_Train : Component, IPointerDown
{
    const string EngineLoop = "sfx_ap_train_engine_loop";

    /// <summary>Time that the train takes to drive into view, in seconds.</summary>
    const float DriveOnTime = 2.5f;

    /// <summary>Time the train takes to leave the view, in seconds.</summary>
    const float DriveOffTime = 1.75f;

    /// <summary>Initial speed of the large gear while the train drives by itself. The speed decreases to 0.</summary>
    const float RollingSpeed = 5;

    /// <summary>Train speed that determines the chimney's smoke while the train drives by itself.</summary>
    const float ChimneySpeed = 4;

    const float BasePitch = 1;
    const float MaxPitch = 1.5f;

    /// <summary>Amount by which the pitch of the train's engine sound rises each second, for a gear speed of 1.</summary>
    const float PitchChange = .5f;

    /// <summary>Time that the train's engine sound takes to fade out, in seconds.</summary>
    const float PitchFadeTime = .3f;

    /// <summary>Offset from an end of the visible track to the train's position outside the view.</summary>
    static readonly Vector3 offscreenOffset = GearsPuzzleController.ToBoardPosition(800, 0);

    public enum TrainStateID
    {
        None,
        Entering,
        Driving,
        Exiting,
    }

    /// <summary>Speed of the train in board units per second, for a gear speed of 1.</summary>
    public float speed = 40;

    /// <summary>Rotation of the train's wheels per unit of distance that the train covers, in degrees.</summary>
    public float wheelSpeedMultiplier = 1;

    public Transform[] wheelTransforms = [];
    public Ease easeOut = Ease.OutQuad;

    /// <summary>Position at which the train waits until the large gear pushes it.</summary>
    public Transform stopPoint = null!;

    /// <summary>Position on the track from which the train leaves by itself.</summary>
    public Transform endPoint = null!;

    public Transform driverArmPivot = null!;
    public Transform kidArmPivot = null!;
    public GearPuzzle_Chimney chimneyPivot = null!;

    /// <summary>Rotation of the train driver's raised arm while waving, as Euler angles in degrees.</summary>
    public Vector3 driverWaveTarget = new(0, 0, 47.5f);

    /// <summary>Rotation of the train passenger's raised arm while waving, as Euler angles in degrees.</summary>
    public Vector3 kidWaveTarget = new(0, 0, -40);

    Vector3 arrivalPoint;
    Vector3 enterOffscreenPoint;
    Vector3 driveOffTrigger;
    Vector3 exitOffscreenPoint;
    Vector3 previousPosition;
    Coroutine? drive;
    Coroutine? pitchFade;
    Coroutine? delayedPrompt;
    float pitchValue = BasePitch;
    bool isWaving;

    public TrainStateID State { get; private set; }

    public bool IsVisible { get; private set; }

    /// <summary>Whether the gears can push the train, because the train has arrived on the track.</summary>
    public bool IsDriving => State == TrainStateID.Driving;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>Stops the train at its current position, together with its sound and smoke.</summary>
    public void Halt()
    {
        drive?.Stop();
        IsVisible = false;
        State = TrainStateID.None;
        chimneyPivot.StopSmokeParticles();
        StopEngineLoop();
    }

    /// <summary>Moves the train off the screen.</summary>
    public void SetOffScreen()
    {
        Halt();
        UpdateTrackPositions();
        Transform.LocalPosition = enterOffscreenPoint;
    }

    /// <summary>Makes the train enter the view, unless it is already there.</summary>
    /// <param name="onArrived">Called when the train has arrived, or immediately if it was already there.</param>
    public void DriveOn(Action? onArrived)
    {
        if (IsVisible)
        {
            onArrived?.Invoke();
            return;
        }
        UpdateTrackPositions();
        Restart(ref drive, DriveOnScreen(onArrived));
    }

    /// <summary>Stops the train's automatic movement. Called when the player turns a gear.</summary>
    public void StopDrivingCoroutine()
    {
        if (IsDriving) drive?.Stop();
    }

    /// <summary>Makes the large gear push the train. Has no effect until all gears of the level are in place.</summary>
    /// <param name="gearSpeed">Speed of the gears, which is multiplied by <see cref="speed"/>. Negative values push the train
    /// forward.</param>
    public void Move(float gearSpeed)
    {
        if (!Game.IsGearsComplete || !IsDriving) return;
        chimneyPivot.StopMoving();
        chimneyPivot.AdvancePuffing(gearSpeed);
        SetEngineLoopPitch(gearSpeed);
        // The large gear also pushes the train while it moves to prompt the player. Resetting the timeout would end the prompt immediately.
        if (Game.MainLargeGear is not { IsTimeoutActive: true }) Game.ResetTimeout();
        var position = Transform.LocalPosition;
        float x = position.X - speed * GearsPuzzleController.BoardUnit * gearSpeed * Time.Delta;
        Transform.LocalPosition = position with { X = Math.Clamp(x, enterOffscreenPoint.X, driveOffTrigger.X) };
        if (HasMoved) PassengersWave();
        if (x >= driveOffTrigger.X) Restart(ref drive, DriveOffScreen());
    }

    /// <summary>
    /// Makes the train return to its stop if it was pushed back behind it. Called when the player stops turning the gears.
    /// </summary>
    public void ReturnOnScreen()
    {
        if (!IsDriving) return;
        bool isBehindStop = Transform.LocalPosition.X <= arrivalPoint.X;
        if (!isBehindStop)
        {
            StopEngine();
            return;
        }
        pitchFade?.Stop();
        chimneyPivot.StopMoving();
        Restart(ref drive, RollBack());
    }

    /// <summary>Plays the train's engine sound, unless the gears are turning without pushing the train.</summary>
    public void PlayEngineLoop(float pitch)
    {
        bool isPushed = Game.IsGearsComplete || !IsDriving;
        if (!isPushed || !Game.IsActiveScene) return;
        pitchFade?.Stop();
        if (Sound.IsPlaying(EngineLoop)) return;
        pitchValue = pitch;
        Sound.GetGroup(EngineLoop).Pitch = pitch;
        Sound.Play(EngineLoop, Transform);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        chimneyPivot.StartTapPuffs();
        if (Game.MainLargeGear is not { IsTimeoutActive: false }) return;
        int timeoutID = Game.TimeoutID;
        After(ref delayedPrompt, seconds: 1, () =>
        {
            bool hasPlayerActed = Game.TimeoutID != timeoutID;
            if (hasPlayerActed || !Game.IsActiveScene) return;
            Game.ResetTimeout();
            Game.HandleTimeOut();
        });
    }

    protected override void OnStarted() => previousPosition = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (IsVisible) chimneyPivot.DecreaseSmokeParticles();
        if (!HasMoved) return;
        float angle = wheelSpeedMultiplier * (previousPosition.X - Transform.LocalPosition.X);
        foreach (var wheel in wheelTransforms) wheel.RotateInWorld(z: angle);
        previousPosition = Transform.LocalPosition;
    }

    bool HasMoved => Vector3.DistanceSquared(Transform.LocalPosition, previousPosition) >= 1e-10f;

    /// <summary>
    /// Computes where on the track the train appears, stops, drives off and disappears, in the local space of its parent.
    /// </summary>
    void UpdateTrackPositions()
    {
        float height = Transform.LocalPosition.Y;
        arrivalPoint = new(Transform.WorldToParent(stopPoint.Position).X, height, 0);
        driveOffTrigger = new(Transform.WorldToParent(endPoint.Position).X, height, 0);
        enterOffscreenPoint = arrivalPoint - offscreenOffset;
        exitOffscreenPoint = driveOffTrigger + offscreenOffset;
    }

    IEnumerator<Wait> DriveOnScreen(Action? callback)
    {
        while (GearsPuzzleController.SceneChangeObservable.CurrentValue != SceneChangeState.InComplete) yield return Wait.NextFrame;
        IsVisible = true;
        State = TrainStateID.Entering;
        if (!chimneyPivot.IsWhistling) Game.PlayAudio(GearsPuzzleController.AudioID.Train_Whistle);
        PlayEngineLoop(1);
        Game.SetActiveGear(Game.MainLargeGear);
        yield return Wait.For(RollToArrivalFrom(enterOffscreenPoint, DriveOnTime));
        State = TrainStateID.Driving;
        callback?.Invoke();
    }

    IEnumerator<Wait> RollBack()
    {
        PlayEngineLoop(1);
        if (Game.ActiveGear is null) Game.SetActiveGear(Game.MainLargeGear);
        var start = Transform.LocalPosition;
        float distanceFraction = (arrivalPoint.X - start.X) / offscreenOffset.X;
        yield return Wait.For(RollToArrivalFrom(start, distanceFraction * DriveOnTime));
    }

    /// <summary>Coroutine that makes the train roll to its stop with decreasing speed, while the gears turn.</summary>
    IEnumerator<Wait> RollToArrivalFrom(Vector3 start, float seconds)
    {
        yield return Over(seconds, progress =>
        {
            ShowDriving();
            Game.ResetTimeout();
            Game.MainLargeGear?.SetGearRotationSpeed((1 - progress) * RollingSpeed, -1, previousGear: null);
            Transform.LocalPosition = Vector3.Lerp(start, arrivalPoint, Math.Clamp(easeOut.Evaluate(progress), 0, 1));
        });
        if (Game.ActiveGear == Game.MainLargeGear) Game.SetActiveGear(null);
        StopEngine();
    }

    IEnumerator<Wait> DriveOffScreen()
    {
        State = TrainStateID.Exiting;
        Game.Celebration();
        Game.PlayAudio(GearsPuzzleController.AudioID.Train_Choo_Choo);
        Game.SetActiveGear(Game.MainLargeGear);
        var start = Transform.LocalPosition;
        yield return Over(DriveOffTime, progress =>
        {
            ShowDriving();
            Game.MainLargeGear?.SetGearRotationSpeed(RollingSpeed, -1, previousGear: null);
            Transform.LocalPosition = Vector3.Lerp(start, exitOffscreenPoint, progress);
        });
        Game.SetActiveGear(null);
        chimneyPivot.StopSmokeParticles();
        StopEngineLoop();
        IsVisible = false;
        Transform.LocalPosition = enterOffscreenPoint;
    }

    // Makes the people on the train wave and the chimney smoke. Called in each frame in which the train drives by itself.
    void ShowDriving()
    {
        PassengersWave();
        chimneyPivot.AdvancePuffing(ChimneySpeed);
    }

    void StopEngine()
    {
        chimneyPivot.ResetChimneyScale();
        FadeOutEngineLoop();
    }

    void SetEngineLoopPitch(float gearSpeed) => SetPitch(pitchValue + MathF.Abs(gearSpeed) * Time.Delta * PitchChange);

    void SetPitch(float pitch)
    {
        pitchValue = Math.Clamp(pitch, BasePitch, MaxPitch);
        Sound.GetGroup(EngineLoop).Pitch = pitchValue;
    }

    void FadeOutEngineLoop()
    {
        if (Game.IsGearsComplete || !IsDriving) Restart(ref pitchFade, FadePitch());
    }

    IEnumerator<Wait> FadePitch()
    {
        yield return Over(PitchFadeTime, _ => SetPitch(pitchValue - Time.Delta), asLongAs: static () => !IsGearDragged());
        if (!IsGearDragged()) StopEngineLoop();

        static bool IsGearDragged() => Game.MainLargeGear is { touchInput.IsDragging: true };
    }

    void StopEngineLoop()
    {
        pitchFade?.Stop();
        SetPitch(BasePitch);
        Sound.Stop(EngineLoop);
    }

    void PassengersWave()
    {
        if (isWaving) return;
        isWaving = true;
        RunCoroutine(Wave(driverArmPivot, driverWaveTarget, seconds: .85f, onComplete: null));
        // The passenger waves more slowly, so that this coroutine ends last.
        RunCoroutine(Wave(kidArmPivot, kidWaveTarget, seconds: 1, () => isWaving = false));
    }

    /// <summary>Coroutine that makes a person on the train wave three times.</summary>
    /// <param name="target">Rotation of the raised arm, as Euler angles in degrees.</param>
    /// <param name="seconds">Duration of a movement in one direction, in seconds.</param>
    IEnumerator<Wait> Wave(Transform arm, Vector3 target, float seconds, Action? onComplete)
    {
        const int WaveCount = 3;
        for (int i = 0; i < WaveCount; i++)
        {
            yield return Over(seconds, progress => arm.LocalEulerAngles = target * Ease.InOutQuad.Evaluate(progress));
            yield return Over(seconds, progress => arm.LocalEulerAngles = target * Ease.InOutQuad.Evaluate(1 - progress));
        }
        yield return Wait.Seconds(.3f);
        onComplete?.Invoke();
    }
}
