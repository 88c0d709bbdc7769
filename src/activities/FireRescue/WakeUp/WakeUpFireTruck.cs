using Mobbi.Paths;
using Mobbi.Sensors;
using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Fire engine of the station. During an alarm, a tap sends it out if the garage door is open. It reverses back in when the alarm ends, or
/// after a while.
/// </summary>
sealed class WakeUpFireTruck : AbstractTappable, ITriggerEnter, ITriggerExit
{
    const float DriveSeconds = 3;
    const float AwaySeconds = 45;
    const float FlashSeconds = 2;
    const float PanicSeconds = 3;

    static readonly int isRunningId = Animator.Hash("isRunning");

    public WakeUpDriver firetruckDriver = null!;
    public WayPath goAwayForRescue = null!;
    public WayPath comebackToStation = null!;

    /// <summary>Lower ray cast sensor that detects figures in front of the fire engine.</summary>
    public RaycastSensor lowerSensor = null!;

    /// <summary>Upper ray cast sensor that detects figures in front of the fire engine.</summary>
    public RaycastSensor upperSensor = null!;

    public WakeUpFiretruckSiren siren = null!;

    /// <summary>Trigger below the garage door, which detects the fire engine.</summary>
    public SceneObject openDoorSensor = null!;

    /// <summary>Trigger at the parking position of the fire engine.</summary>
    public SceneObject parkingSensor = null!;

    readonly TruckObstacles obstacles;
    Vector3 initialPosition;
    Quaternion initialRotation;
    FiretruckPathFollower? currentPathFollow;
    Coroutine? waitBeforeComeback;
    Coroutine? panicTimer;

    public WakeUpFireTruck() => obstacles = new(this);

    public enum FireTruckState { Idle, Parking, ComingBackToStation, GoingOnRescue }

    public FireTruckState CurrentState { get; private set; }

    public bool IsBellowDoor { get; private set; }

    public bool IsDriving => currentPathFollow is not null;

    Animator Animator => this.Require<Animator>();

    public void HandleMayhemState()
    {
        panicTimer?.Stop();
        if (CurrentState == FireTruckState.Idle) firetruckDriver.Freak();
        ToggleSiren(isOn: true);
        Firehouse.PlayAudio(AudioId.FiretruckRev);
        Animator.SetBool(isRunningId, true);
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
        Drive(goAwayForRescue, isReversing: false, () =>
        {
            Stop();
            if (Firehouse.IsAlarmSounding) waitBeforeComeback = After(AwaySeconds, GoBackToStation);
            else GoBackToStation();
        });
    }

    public void GoBackToStation()
    {
        CurrentState = FireTruckState.ComingBackToStation;
        Drive(comebackToStation, isReversing: true, Parked);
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
    /// Sends the fire engine out if there is an alarm and the garage door is open. Otherwise, the driver yawns and the lights flash
    /// briefly.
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
        if (obstacles.AreInTheWay || currentPathFollow is null || CurrentState != FireTruckState.GoingOnRescue) return;
        obstacles.Detect();
        currentPathFollow.DoFollowPath = !obstacles.AreInTheWay;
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

    void Drive(WayPath path, bool isReversing, Action onComplete)
    {
        Stop();
        Firehouse.PlayAudio(AudioId.StartFiretruckLoopEngine);
        Animator.SetBool(isRunningId, true);
        currentPathFollow = this.Add<FiretruckPathFollower>(follower =>
        {
            follower.path = path;
            follower.pathFollower = Transform;
            follower.duration = DriveSeconds;
            follower.rotateToPath = true;
            follower.isReversing = isReversing;
            follower.onComplete = onComplete;
        });
    }

    void Stop()
    {
        if (currentPathFollow is null) return;
        currentPathFollow.IsEnabled = false;
        currentPathFollow.Remove();
        currentPathFollow = null;
        Firehouse.PlayAudio(AudioId.StopFiretruckLoopEngine);
    }

    void Parked()
    {
        Stop();
        CurrentState = FireTruckState.Idle;
        Transform.SetPose(initialPosition, initialRotation);
        Firehouse.CloseFireTruckDoor();
        firetruckDriver.StopDriving();
        Firehouse.PlayAudio(AudioId.FiretruckBeep);
        if (Firehouse.IsAlarmSounding) firetruckDriver.Freak();
        else Rest();
    }

    /// <summary>Turns off the fire engine and its siren, and makes the driver fall asleep.</summary>
    void Rest()
    {
        ToggleSiren(isOn: false);
        Animator.SetBool(isRunningId, false);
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

    /// <summary>
    /// Component that moves the fire engine along a path once. In reverse, the engine faces against the direction of movement.
    /// </summary>
    sealed class FiretruckPathFollower : PathFollowerController
    {
        public Action onComplete = null!;
        public bool isReversing;

        public bool DoFollowPath
        {
            set => doFollowPath = value;
        }

        protected override void SetRotation(Vector3 rot)
        {
            var position = path.GetPoint(progress);
            pathFollower.Rotation = Angle.LookRotation(isReversing ? position - rot : rot - position);
        }

        protected override void OnPathEnd() => onComplete();
    }
}
