namespace Mobbi.OnTheRoad;

/// <summary>
/// The family's car. The road passes it; a finger or a tap on a lane leads it aside, and the radio says how fast it goes. It spins round on
/// what is slippery.
/// </summary>
public sealed class RoadCar : RoadVehicle
{
    const float BeginTime = 2.4f;
    const float ObstacleCooldown = .5f;
    const float ScreenMargin = 1;
    const float ReturnSpeed = 4;

    /// <summary>The first one drives.</summary>
    public List<RoadFig> owners = [];

    /// <summary>Others who may come along while this family is on the road.</summary>
    public List<RoadNpcCar> peers = [];

    /// <summary>Where it comes from, and its place on the road.⧉2</summary>
    public Transform startingPoint = null!;
    public Transform drivingPoint = null!;

    /// <summary>A factor for each station of the radio.</summary>
    public List<float> gearSpeeds = [];

    int gear = 1;

    /// <summary>It has run into something that does not let it pass.</summary>
    public event Action<RoadObstacle>? OnCollisionStop;

    /// <summary>No finger leads it now.</summary>
    public bool IsStopped { get; private set; }

    public float GearSpeed => gearSpeeds[Math.Clamp(gear - 1, 0, gearSpeeds.Count - 1)];

    protected override bool IsSteerable => base.IsSteerable && !IsStopped && IsActive;

    public void Setup(Transform relativeTransformForWheels)
    {
        IsStopped = true;
        OffscreenMarker.PlaceLeft(startingPoint, beyond: 2);
        Transform.SetPose(startingPoint.Position, startingPoint.Rotation);
        wheels.SetRelativeTransform(relativeTransformForWheels);
    }

    public void Begin(Action callback) => DriveTo(drivingPoint, BeginTime, clampToRoad: true, () =>
    {
        IsStopped = false;
        callback();
    });

    /// <param name="clampToRoad">Moves the target itself onto the lanes.</param>
    public void DriveTo(Transform target, float duration, bool clampToRoad, Action? callback = null)
    {
        if (clampToRoad) target.Position = target.Position with { Z = Math.Clamp(target.Position.Z, MinPosition.Z, MaxPosition.Z) };
        DriveTo(target, duration, callback);
    }

    public void SetGear(int value) => gear = value;

    public override void SpinOut()
    {
        base.SpinOut();
        foreach (var seat in seats) (seat.Attached as RoadFig)?.ResetNeck();
    }

    public bool AddFig(RoadFig figure)
    {
        if (seats.Find(static seat => seat.IsAvailable) is not { } seat) return false;
        seat.Attach(figure);
        figure.AddToCar();
        return true;
    }

    /// <summary>Lets somebody jump out, who then greets the child.</summary>
    public bool RemoveFig(RoadFig figure, Transform target)
    {
        if (!HasOccupant(figure)) return false;
        figure.Do(task => GetOut(task, figure, target));
        return true;
    }

    /// <summary>Hops on its springs for all to see.</summary>
    public void Honk(string horn)
    {
        Sound.PlayIfIdle(horn, Transform);
        Transform.Punch(new(0, .35f, 0), .8f, vibrato: 4);
    }

    public void StartUp() => Sound.PlayIfIdle(SFX.or_mobbi_standardCar_engine_loop_01, Transform);

    public void Go() => IsStopped = false;

    public void ComeToStop()
    {
        LetGo();
        IsStopped = true;
    }

    public void StopWheels()
    {
        Sound.Stop(SFX.or_mobbi_standardCar_engine_loop_01, Transform);
        wheels.SetRelativeTransform(Camera.For(this).Transform);
    }

    protected override Vector3 ClampToReach(Vector3 point) => Camera.For(this).ClampToView(base.ClampToReach(point), ScreenMargin);

    // Where a narrower window has cut it off.
    protected override void OnUpdate()
    {
        if (IsSteerable) Transform.Position = Transform.Position.MoveToward(
            Camera.For(this).ClampToView(Transform.Position, ScreenMargin), ReturnSpeed * Time.Delta);
    }

    protected override void HandleObstacle(RoadObstacle obstacle)
    {
        obstacle.Collision();
        if (obstacle.causesSpin) SpinOut();
        if (obstacle.causesStop) OnCollisionStop?.Invoke(obstacle);
        After(ObstacleCooldown, () => PrevObstacle = null);
    }

    protected override void HandleClick(int count) => Honk(SFX.or_car_horn_01);

    static IEnumerator<Wait> GetOut(FigureTask task, RoadFig figure, Transform target)
    {
        try
        {
            figure.IsTouchable = false;
            yield return task.HopTo(() => target, .4f, .6f);
            yield return task.TurnTo(Camera.For(figure).Transform);
        }
        finally
        {
            // Whatever has come between, nobody stays in a car that waits for them.
            if (figure.AttachPoint.OrNull() is { shouldTriggerSit: true }) figure.DismountTo(target);
            figure.RemoveFromCar();
            figure.IsTouchable = true;
        }
        figure.WaveAt(null);
    }
}
