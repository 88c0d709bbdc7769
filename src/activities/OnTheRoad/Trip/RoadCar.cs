namespace Mobbi.OnTheRoad;

/// <summary>
/// Family's car, which stays in place while the road scrolls. The player steers it by dragging it or tapping a lane, and selects its speed
/// with the radio. It spins out on slippery objects.
/// </summary>
public sealed class RoadCar : RoadVehicle
{
    /// <summary>Duration of the car's drive onto the screen, in seconds.</summary>
    const float BeginTime = 2.4f;

    /// <summary>Cooldown after a collision, during which further obstacles have no effect on the car, in seconds.</summary>
    const float ObstacleCooldown = .5f;

    /// <summary>Minimum distance between the centre of the car and the screen edge, in units. Keeps the travellers in view.</summary>
    const float ScreenMargin = 2;

    /// <summary>Speed at which the car moves back into view when the window gets narrower, in units per second.</summary>
    const float ReturnSpeed = 4;

    /// <summary>Family members who travel in the car, starting with the driver.</summary>
    public List<RoadFig> owners = [];

    /// <summary>Other cars that can overtake this car.</summary>
    public List<RoadNpcCar> peers = [];

    /// <summary>Off-screen start position of the car, from which it drives onto the screen.</summary>
    public Transform startingPoint = null!;

    /// <summary>Normal position of the car on the road.</summary>
    public Transform drivingPoint = null!;

    /// <summary>Speed multipliers of the car, indexed by radio station.</summary>
    public List<float> gearSpeeds = [];

    // One-based number of the selected radio station, which determines the speed of the car.
    int gear = 1;

    /// <summary>Raised when the car hits an obstacle that blocks the road.</summary>
    public event Action<RoadObstacle>? OnCollisionStop;

    /// <summary>Whether steering is currently disabled.</summary>
    public bool IsStopped { get; private set; }

    /// <summary>Current speed multiplier of the car, relative to the base speed.</summary>
    public float GearSpeed => gearSpeeds[Math.Clamp(gear - 1, 0, gearSpeeds.Count - 1)];

    protected override bool IsSteerable => base.IsSteerable && !IsStopped && IsActive;

    /// <summary>Places the car off-screen, ready to start.</summary>
    /// <param name="relativeTransformForWheels">Part of the road whose movement determines the rotation of the car's wheels.</param>
    public void Setup(Transform relativeTransformForWheels)
    {
        IsStopped = true;
        OffscreenMarker.PlaceLeft(startingPoint, distanceBeyond: 2);
        Transform.SetPose(startingPoint.Position, startingPoint.Rotation);
        wheels.SetRelativeTransform(relativeTransformForWheels);
    }

    /// <summary>Seats a traveller in the car. Returns false if there is no free seat.</summary>
    public bool AddFig(RoadFig traveller)
    {
        if (seats.Find(static seat => seat.IsAvailable) is not { } seat) return false;
        seat.Attach(traveller);
        traveller.AddToCar();
        return true;
    }

    /// <summary>Sets the car's speed by radio station.</summary>
    /// <param name="value">One-based number of the radio station.</param>
    public void SetGear(int value) => gear = value;

    /// <summary>Drives the car onto the screen, and then lets the player steer it.</summary>
    /// <param name="onArrived">Called when the car has reached its normal position.</param>
    public void Begin(Action onArrived) => DriveTo(drivingPoint, BeginTime, clampToRoad: true, () =>
    {
        IsStopped = false;
        onArrived();
    });

    /// <summary>Drives the car to a target.</summary>
    /// <param name="clampToRoad">Whether to move the target to the nearest position on the lanes and in view first.</param>
    /// <param name="duration">Duration of the drive, in seconds.</param>
    /// <param name="onArrived">Called when the car has reached the target.</param>
    public void DriveTo(Transform target, float duration, bool clampToRoad, Action? onArrived = null)
    {
        if (clampToRoad) target.Position = ClampToDragArea(target.Position) with { Y = target.Position.Y };
        DriveTo(target, duration, onArrived);
    }

    // Moves the car back onto the screen when the window gets narrower.
    protected override void OnUpdate()
    {
        if (!IsSteerable) return;
        var target = Camera.GetCameraOf(this).ClampToView(Transform.Position, ScreenMargin);
        Transform.Position = Transform.Position.MoveToward(target, ReturnSpeed * Time.Delta);
    }

    protected override Vector3 ClampToDragArea(Vector3 point) =>
        Camera.GetCameraOf(this).ClampToView(base.ClampToDragArea(point), ScreenMargin);

    protected override void HandleClick(int clickCount) => Honk(SFX.or_car_horn_01);

    /// <summary>Makes the car honk and hop.</summary>
    public void Honk(string horn)
    {
        Sound.PlayIfIdle(horn, Transform);
        Transform.PunchPosition(new(0, .35f, 0), seconds: .8f, vibrato: 4);
    }

    protected override void HandleObstacle(RoadObstacle obstacle)
    {
        obstacle.Collision();
        if (obstacle.causesSpin) SpinOut();
        if (obstacle.causesStop) OnCollisionStop?.Invoke(obstacle);
        After(ObstacleCooldown, () => LastObstacle = null);
    }

    public override void SpinOut()
    {
        base.SpinOut();
        foreach (var seat in seats) (seat.Attached as RoadFig)?.ResetNeck();
    }

    /// <summary>Makes the player drop the car, and disables steering.</summary>
    public void ComeToStop()
    {
        EndDrag();
        IsStopped = true;
    }

    /// <summary>Stops the car's wheels and its engine sound.</summary>
    public void StopWheels()
    {
        Sound.Stop(SFX.or_mobbi_standardCar_engine_loop_01, Transform);
        wheels.SetRelativeTransform(Camera.GetCameraOf(this).Transform);
    }

    /// <summary>Makes a traveller jump out of the car and wave. Returns false if the traveller is not in the car.</summary>
    public bool RemoveFig(RoadFig traveller, Transform target)
    {
        if (!HasOccupant(traveller)) return false;
        traveller.StartTask(task => GetOut(task, traveller, target));
        return true;
    }

    static IEnumerator<Wait> GetOut(FigureTask task, RoadFig traveller, Transform target)
    {
        try
        {
            traveller.IsTouchable = false;
            yield return task.HopTo(() => target, duration: .4f, height: .6f);
            yield return task.TurnTo(Camera.GetCameraOf(traveller).Transform);
        }
        finally
        {
            // Completes the exit even if the task was interrupted, because the trip waits until the traveller has left the car.
            if (traveller.AttachPoint.AliveOrNull() is { shouldTriggerSit: true }) traveller.DismountTo(target);
            traveller.RemoveFromCar();
            traveller.IsTouchable = true;
        }
        traveller.WaveAtCamera();
    }

    /// <summary>Starts the car's engine sound.</summary>
    public void StartUp() => Sound.PlayIfIdle(SFX.or_mobbi_standardCar_engine_loop_01, Transform);

    /// <summary>Enables steering again. Called when the car is back on the road after a stop.</summary>
    public void Go() => IsStopped = false;
}
