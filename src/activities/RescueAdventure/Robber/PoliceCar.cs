namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a police car with a sleeping driver, which is parked behind a barrier. A tap wakes the driver, who drives once around the
/// block and straight through the yard.
/// </summary>
public sealed class PoliceCar : Component, IPointerDown
{
    /// <summary>Delay after the engine starts before the police car moves, in seconds.</summary>
    const float StartDelay = .3f;

    /// <summary>
    /// Progress of the drive around the block at which the police car stops being a threat to the characters in the yard, from 0 to 1.
    /// </summary>
    const float ThreatEndProgress = .2f;

    /// <summary>Progress of the drive around the block at which the barrier closes, from 0 to 1.</summary>
    const float BarrierPassedProgress = .35f;

    /// <summary>Progress of the drive around the block at which the tyres screech, from 0 to 1.</summary>
    const float SkidProgress = .9f;

    /// <summary>Acceleration of the police car, in units per second squared.</summary>
    public float acceleration = 10;

    /// <summary>Deceleration when the police car brakes, in units per second squared.</summary>
    public float breakingForce = 50;

    /// <summary>Top speed of the police car, in units per second.</summary>
    public float topSpeed = 20;

    public Robber robber = null!;

    public ChasingOfficer chasingOfficer = null!;

    public PoliceDog policeDog = null!;

    public Barrier barrier = null!;

    /// <summary>Waypoints of the police car's route around the block, which starts and ends at the parking place.</summary>
    public Transform[] wayPoints = [];

    /// <summary>Animator of the driver who sleeps in the parked police car.</summary>
    public Animator sleepingOfficer = null!;

    public ParticleSystem snoreParticles = null!;

    public Animator wheels = null!;

    public SoundSource aSource = null!;

    public SoundClip driveOffClip = null!;
    public SoundClip hornClip = null!;
    public SoundClip skidClip = null!;
    public SoundClip driverAwakeClip = null!;

    BezierLine driveOffLine = null!;
    Coroutine? drive;

    /// <summary>Whether the police car is about to drive through the yard, so that the characters have to run away.</summary>
    public bool IsThreat { get; private set; }

    public bool IsParked { get; private set; } = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        aSource.PlayOneShot(hornClip);
        if (IsParked) DriveOff();
    }

    /// <summary>Starts the police car's drive around the block.</summary>
    public void DriveOff()
    {
        Restart(ref drive, DriveAround());
        chasingOfficer.AvoidPoliceCar();
        robber.AvoidPoliceCar();
        policeDog.PoliceCarDriveOff();
        aSource.PlayOneShot(driveOffClip);
        if (sleepingOfficer.IsInState("SleepingSitting")) aSource.PlayOneShot(driverAwakeClip);
        SetSleeping(false);
    }

    protected override void OnStarted()
    {
        driveOffLine = new([.. wayPoints.Select(static point => new BezierPointSimplified(point.Position, point.Rotation))], 10);
        SetSleeping(true);
    }

    void SetSleeping(bool sleeps)
    {
        sleepingOfficer.SetBool("Sleeping", sleeps);
        if (sleeps) snoreParticles.Play();
        else snoreParticles.Stop();
    }

    void Park()
    {
        Transform.SetPose(wayPoints[0].Position, wayPoints[0].Rotation);
        wheels.SetFloat("currentSpeed", 0);
        IsThreat = false;
        IsParked = true;
    }

    IEnumerator<Wait> DriveAround()
    {
        const float ArrivalDistance = 1e-4f;
        const float MinSpeed = .5f;
        IsThreat = true;
        IsParked = false;
        barrier.Interactable = false;
        barrier.Raise();
        yield return Wait.Seconds(StartDelay);
        float length = driveOffLine.TotalDistance;
        float distance = 0;
        float speed = 0;
        float progress = 0;
        while (length - distance > ArrivalDistance)
        {
            float previousProgress = progress;
            speed = GetNextSpeed(speed, remainingDistance: length - distance);
            // The minimum speed prevents the car from stopping before it has reached its parking place.
            distance = MathF.Min(distance + MathF.Max(speed, MinSpeed) * Time.Delta, length);
            progress = distance / length;
            wheels.SetFloat("currentSpeed", speed);
            Transform.SetPose(driveOffLine.GetPoint(progress), driveOffLine.GetRotation(progress));
            HandleProgress(previousProgress, progress);
            yield return Wait.NextFrame;
        }
        Park();
        yield return Wait.Seconds(GameRandom.Range(3, 6f));
        SetSleeping(true);
        if (policeDog.IsFree() && !robber.IsFree()) policeDog.BarkAtRobber();
    }

    /// <summary>
    /// Triggers the events of all points on the route that were passed in this frame. Both arguments are fractions of the route, from 0 to
    /// 1.
    /// </summary>
    void HandleProgress(float previousProgress, float progress)
    {
        if (progress > ThreatEndProgress) IsThreat = false;
        if (HasPassed(BarrierPassedProgress, previousProgress, progress))
        {
            barrier.Interactable = true;
            barrier.Lower();
        }
        if (HasPassed(SkidProgress, previousProgress, progress)) aSource.PlayOneShot(skidClip);
    }

    /// <summary>
    /// Whether the police car has passed a point of its route in the last frame. All arguments are fractions of the route, from 0 to 1.
    /// </summary>
    static bool HasPassed(float point, float previousProgress, float progress) => previousProgress <= point && progress > point;

    /// <summary>Returns the speed of the police car in the next frame, in units per second. The car brakes as late as possible.</summary>
    float GetNextSpeed(float speed, float remainingDistance)
    {
        float brakingDistance = speed * speed / (2 * breakingForce);
        bool isBraking = remainingDistance <= brakingDistance;
        float currentAcceleration = isBraking ? -breakingForce : acceleration * (1 - speed / topSpeed);
        return Math.Clamp(speed + Time.Delta * currentAcceleration, 0, topSpeed);
    }
}
