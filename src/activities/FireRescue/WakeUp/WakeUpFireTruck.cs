using Mobbi.Paths;
using Mobbi.Sensors;
using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// The station's fire truck. During an alarm, a tap sends it out if the garage door is open. It reverses back in after a while, or when the
/// alarm ends.
/// </summary>
sealed class WakeUpFireTruck : AbstractTappable, ITriggerEnter, ITriggerExit
{
    const float AwaySeconds = 45;
    const float FlashSeconds = 2;
    const float PanicSeconds = 3;

    static readonly int isRunningId = Animator.Hash("isRunning");

    public WakeUpDriver firetruckDriver = null!;
    public WayPath goAwayForRescue = null!;
    public WayPath comebackToStation = null!;

    /// <summary>Lower ray cast sensor for detecting figures in front of the fire truck.</summary>
    public RaycastSensor lowerSensor = null!;

    /// <summary>Upper ray cast sensor for detecting figures in front of the fire truck.</summary>
    public RaycastSensor upperSensor = null!;

    public WakeUpFiretruckSiren siren = null!;

    /// <summary>Trigger under the garage door that detects the fire truck.</summary>
    public SceneObject openDoorSensor = null!;

    /// <summary>Trigger that detects the returning fire truck as it reaches its parking position.</summary>
    public SceneObject parkingSensor = null!;

    readonly TruckDrive drive;
    readonly TruckObstacles obstacles;
    Vector3 initialPosition;
    Quaternion initialRotation;
    Coroutine? waitBeforeComeback;
    Coroutine? panicTimer;

    public WakeUpFireTruck()
    {
        drive = new(this);
        obstacles = new(this);
    }

    public enum FireTruckState { Idle, Parking, ComingBackToStation, GoingOnRescue }

    public FireTruckState CurrentState { get; private set; }

    public bool IsBellowDoor { get; private set; }

    public bool IsDriving => drive.IsDriving;

    /// <summary>Turns the running engine animation on or off.</summary>
    public void SetRunning(bool isRunning) => this.Require<Animator>().SetBool(isRunningId, isRunning);

    public void HandleMayhemState()
    {
        panicTimer?.Stop();
        if (CurrentState == FireTruckState.Idle) firetruckDriver.Freak();
        ToggleSiren(isOn: true);
        Firehouse.PlayAudio(AudioId.FiretruckRev);
        SetRunning(true);
    }

    public void HandleCalmState()
    {
        ToggleSiren(isOn: false);
        if (CurrentState == FireTruckState.Idle) Rest();
    }

    public void CallFiretruckBackToStation()
    {
        waitBeforeComeback?.Stop();
        if (CurrentState is FireTruckState.Parking or FireTruckState.GoingOnRescue && !IsDriving) GoBackToStation();
    }

    public void Rescue()
    {
        if (IsDriving) return;
        CurrentState = FireTruckState.GoingOnRescue;
        obstacles.Clear();
        firetruckDriver.StartDriving();
        drive.Start(goAwayForRescue, isReversing: false, HandleAway);
    }

    public void GoBackToStation()
    {
        CurrentState = FireTruckState.ComingBackToStation;
        drive.Start(comebackToStation, isReversing: true, Parked);
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object == openDoorSensor)
        {
            IsBellowDoor = true;
            Firehouse.OpenFireTruckDoor();
        }
        if (other.Object == parkingSensor && CurrentState == FireTruckState.ComingBackToStation) CurrentState = FireTruckState.Parking;
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Object == openDoorSensor) IsBellowDoor = false;
    }

    /// <summary>
    /// Sends the fire truck out if there is an alarm and the garage door is open. Otherwise, the driver yawns and the lights flash briefly.
    /// </summary>
    public void HandleOnBeingTouched()
    {
        Firehouse.ResetTimeout();
        if (IsDriving || !IsTappable) return;
        if (Firehouse is { IsAlarmSounding: true, IsFireTruckDoorOpened: true })
        {
            Rescue();
            return;
        }
        firetruckDriver.Yawn();
        FlashBriefly();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        initialPosition = Transform.Position;
        initialRotation = Transform.Rotation;
    }

    protected override void OnStarted() => OccasionallyPanic();

    protected override void OnUpdate()
    {
        if (obstacles.AreInTheWay || !IsDriving || CurrentState != FireTruckState.GoingOnRescue) return;
        obstacles.Detect();
        drive.Pause(obstacles.AreInTheWay);
        if (obstacles.AreInTheWay) obstacles.Warn();
    }

    protected override void HandleTap() => HandleOnBeingTouched();

    void FlashBriefly()
    {
        IsTappable = false;
        panicTimer?.Stop();
        ToggleSiren(isOn: true);
        After(FlashSeconds, () =>
        {
            IsTappable = true;
            if (Firehouse.IsAlarmSounding) return;
            ToggleSiren(isOn: false);
            OccasionallyPanic();
        });
    }

    // Called when the fire truck has driven off the screen: keeps it there until the alarm ends, or for a limited time.
    void HandleAway()
    {
        drive.Stop();
        if (Firehouse.IsAlarmSounding) waitBeforeComeback = After(AwaySeconds, GoBackToStation);
        else GoBackToStation();
    }

    void Parked()
    {
        drive.Stop();
        CurrentState = FireTruckState.Idle;
        Transform.SetPose(initialPosition, initialRotation);
        Firehouse.CloseFireTruckDoor();
        firetruckDriver.StopDriving();
        Firehouse.PlayAudio(AudioId.FiretruckBeep);
        if (Firehouse.IsAlarmSounding) firetruckDriver.Freak();
        else Rest();
    }

    /// <summary>Turns the engine and siren off, and makes the driver fall asleep.</summary>
    void Rest()
    {
        ToggleSiren(isOn: false);
        SetRunning(false);
        firetruckDriver.Sleep();
        OccasionallyPanic();
    }

    void ToggleSiren(bool isOn) => siren.ToggleSiren(isOn);

    void OccasionallyPanic()
    {
        After(ref panicTimer, GameRandom.Range(8, 20f), () =>
        {
            if (Firehouse.IsAlarmSounding) return;
            firetruckDriver.WakeUpAndSleep();
            Firehouse.PlayAudio(AudioId.FiretruckBeep);
            ToggleSiren(isOn: true);
            After(PanicSeconds, () => ToggleSiren(Firehouse.IsAlarmSounding));
        });
    }
}
