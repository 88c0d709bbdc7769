namespace Mobbi.AmusementPark;

/// <summary>
/// The train above the board. It rolls in when a level is there, waits at its stop, and once all gears are in their places the big one
/// pushes it along. At the end of the track it drives off.
/// </summary>
sealed class GearPuzzle_Train : Component, IPointerDown
{
    const string EngineLoop = "sfx_ap_train_engine_loop";

    const float DriveOnTime = 2.5f;
    const float DriveOffTime = 1.75f;
    const float RollingSpeed = 5;
    const float ChimneySpeed = 4;
    const float BasePitch = 1;
    const float MaxPitch = 1.5f;
    const float PitchChange = .5f;
    const float PitchFadeTime = .3f;

    static readonly Vector3 offscreenPosition = GearsPuzzleController.ToBoardPosition(800, 0);

    /// <summary>Units of the board for each unit that a gear pushes in a second.</summary>
    public float speed = 40;

    /// <summary>Degrees for each unit of the world.</summary>
    public float wheelSpeedMultiplier = 1;

    public Transform[] wheelTransforms = [];
    public Ease easeOut = Ease.OutQuad;
    public Transform stopPoint = null!;
    public Transform endPoint = null!;
    public Transform driverArmPivot = null!;
    public Transform kidArmPivot = null!;
    public GearPuzzle_Chimney chimneyPivot = null!;
    public Vector3 driverWaveTarget = new(0, 0, 47.5f);
    public Vector3 kidWaveTarget = new(0, 0, -40);

    Vector3 arrivalPoint;
    Vector3 enterOffscreenPoint;
    Vector3 driveOffTrigger;
    Vector3 exitOffscreenPoint;
    Vector3 previousPosition;
    Coroutine? drive;
    Coroutine? pitchFade;
    Coroutine? signal;
    float pitchValue = BasePitch;
    bool isWaving;

    public enum TrainStateID
    {
        None,
        Entering,
        Driving,
        Exiting,
    }

    public TrainStateID State { get; private set; }

    public bool IsVisible { get; private set; }

    /// <summary>It waits at its stop for the gears to push it.</summary>
    public bool IsDriving => State == TrainStateID.Driving;

    /// <summary>Until it stands at its stop, no gear can be played with.</summary>
    public bool IsInactive => !IsDriving;

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    /// <summary>It stands where it is, silent, and nothing pushes it.</summary>
    public void Halt()
    {
        drive?.Stop();
        IsVisible = false;
        State = TrainStateID.None;
        chimneyPivot.StopSmokeParticles();
        StopEngineLoop();
    }

    /// <summary>Beside the picture.</summary>
    public void SetOffScreen()
    {
        Halt();
        FindPoints();
        Transform.LocalPosition = enterOffscreenPoint;
    }

    /// <param name="callback">It has arrived, or was there already.</param>
    public void DriveOn(Action? callback)
    {
        if (IsVisible) callback?.Invoke();
        else
        {
            FindPoints();
            Restart(ref drive, DriveOnScreen(callback));
        }
    }

    /// <summary>The child takes over.</summary>
    public void StopDrivingCoroutine()
    {
        if (IsDriving) drive?.Stop();
    }

    /// <summary>The big gear pushes it, forward with a negative distance.</summary>
    public void Move(float distance)
    {
        if (!Game.IsGearsComplete || !IsDriving) return;
        chimneyPivot.StopMoving();
        chimneyPivot.PuffAt(distance);
        SetEngineLoopPitch(distance);
        // When the big gear wiggles to be noticed, nobody plays: that would end it at once.
        if (Game.MainLargeGear is not { IsTimeoutActive: true }) Game.ResetTimeout();
        var position = Transform.LocalPosition;
        float x = position.X - speed * GearsPuzzleController.BoardUnit * distance * Time.Delta;
        Transform.LocalPosition = position with { X = Math.Clamp(x, enterOffscreenPoint.X, driveOffTrigger.X) };
        if (HasMoved) PassengersWave();
        if (x >= driveOffTrigger.X) Restart(ref drive, DriveOffScreen());
    }

    /// <summary>The child lets go: pushed back behind its stop it rolls there again, pushed forward it stays.</summary>
    public void ReturnOnScreen()
    {
        if (!IsDriving) return;
        if (Transform.LocalPosition.X <= arrivalPoint.X)
        {
            pitchFade?.Stop();
            chimneyPivot.StopMoving();
            Restart(ref drive, RollBack());
        }
        else Rest();
    }

    /// <summary>Silent while gears turn that do not push the train yet.</summary>
    public void PlayEngineLoop(float pitch)
    {
        if (!Game.IsGearsComplete && IsDriving || !Game.IsActiveScene) return;
        pitchFade?.Stop();
        if (Sound.IsPlaying(EngineLoop)) return;
        pitchValue = pitch;
        Sound.Group(EngineLoop).Pitch = pitch;
        Sound.Play(EngineLoop, Transform);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        chimneyPivot.ChimneyTapInteraction();
        if (Game.MainLargeGear is not { IsTimeoutActive: false }) return;
        int timeoutID = Game.TimeoutID;
        After(ref signal, 1, () =>
        {
            if (Game.TimeoutID != timeoutID || !Game.IsActiveScene) return;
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

    void FindPoints()
    {
        float height = Transform.LocalPosition.Y;
        arrivalPoint = new(Transform.ToLocalPosition(stopPoint.Position).X, height, 0);
        driveOffTrigger = new(Transform.ToLocalPosition(endPoint.Position).X, height, 0);
        enterOffscreenPoint = arrivalPoint - offscreenPosition;
        exitOffscreenPoint = driveOffTrigger + offscreenPosition;
    }

    IEnumerator<Wait> DriveOnScreen(Action? callback)
    {
        while (GearsPuzzleController.SceneChangeObservable.CurrentValue != SceneChangeState.InComplete) yield return Wait.Frame;
        IsVisible = true;
        State = TrainStateID.Entering;
        if (!chimneyPivot.IsWhistling) Game.PlayAudio(GearsPuzzleController.AudioID.Train_Whistle);
        PlayEngineLoop(1);
        Game.SetActiveGear(Game.MainLargeGear);
        yield return Wait.For(Roll(enterOffscreenPoint, DriveOnTime));
        State = TrainStateID.Driving;
        callback?.Invoke();
    }

    IEnumerator<Wait> RollBack()
    {
        PlayEngineLoop(1);
        if (Game.ActiveGear is null) Game.SetActiveGear(Game.MainLargeGear);
        var start = Transform.LocalPosition;
        yield return Wait.For(Roll(start, (arrivalPoint.X - start.X) / offscreenPosition.X * DriveOnTime));
    }

    /// <summary>To its stop, slower and slower, and the gears turn along.</summary>
    IEnumerator<Wait> Roll(Vector3 start, float seconds)
    {
        yield return Over(seconds, progress =>
        {
            Steam(ChimneySpeed);
            Game.ResetTimeout();
            Game.MainLargeGear?.SetGearRotationSpeed((1 - progress) * RollingSpeed, -1, null);
            Transform.LocalPosition = Vector3.Lerp(start, arrivalPoint, Math.Clamp(easeOut.Evaluate(progress), 0, 1));
        });
        if (Game.ActiveGear == Game.MainLargeGear) Game.SetActiveGear(null);
        Rest();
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
            Steam(ChimneySpeed);
            Game.MainLargeGear?.SetGearRotationSpeed(RollingSpeed, -1, null);
            Transform.LocalPosition = Vector3.Lerp(start, exitOffscreenPoint, progress);
        });
        Game.SetActiveGear(null);
        chimneyPivot.StopSmokeParticles();
        StopEngineLoop();
        IsVisible = false;
        Transform.LocalPosition = enterOffscreenPoint;
    }

    void Steam(float speed)
    {
        PassengersWave();
        chimneyPivot.PuffAt(speed);
    }

    void Rest()
    {
        chimneyPivot.ResetChimneyScale();
        FadeOutEngineLoop();
    }

    void SetEngineLoopPitch(float value) => SetPitch(pitchValue + MathF.Abs(value) * Time.Delta * PitchChange);

    void SetPitch(float pitch) => Sound.Group(EngineLoop).Pitch = pitchValue = Math.Clamp(pitch, BasePitch, MaxPitch);

    void FadeOutEngineLoop()
    {
        if (Game.IsGearsComplete || !IsDriving) Restart(ref pitchFade, FadePitch());
    }

    IEnumerator<Wait> FadePitch()
    {
        yield return Over(PitchFadeTime, _ => SetPitch(pitchValue - Time.Delta),
            asLongAs: static () => Game.MainLargeGear is not { touchInput.IsDragging: true });
        if (Game.MainLargeGear is not { touchInput.IsDragging: true }) StopEngineLoop();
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
        Run(Wave(driverArmPivot, driverWaveTarget, .85f, null));
        // The slower one ends last.
        Run(Wave(kidArmPivot, kidWaveTarget, 1, () => isWaving = false));
    }

    IEnumerator<Wait> Wave(Transform arm, Vector3 target, float seconds, Action? onComplete)
    {
        for (int i = 0; i < 3; i++)
        {
            yield return Over(seconds, progress => arm.LocalAngles = target * Ease.InOutQuad.Evaluate(progress));
            yield return Over(seconds, progress => arm.LocalAngles = target * Ease.InOutQuad.Evaluate(1 - progress));
        }
        yield return Wait.Seconds(.3f);
        onComplete?.Invoke();
    }
}
