namespace Mobbi.RescueAdventure;

/// <summary>
/// Parked police car with a sleeping driver, behind a barrier. Tapping it wakes the driver, who drives around the block and straight
/// through the yard.
/// </summary>
public sealed class PoliceCar : Component, IPointerDown
{
    /// <summary>Delay between the start of the engine and the first movement, in seconds.</summary>
    const float StartDelay = .3f;

    /// <summary>Route progress after which the characters in the yard are safe from the police car, from 0 to 1.</summary>
    const float ThreatEndProgress = .2f;

    /// <summary>Route progress at which the barrier closes behind the police car, from 0 to 1.</summary>
    const float BarrierPassedProgress = .35f;

    /// <summary>Route progress at which the tyres screech, from 0 to 1.</summary>
    const float SkidProgress = .9f;

    /// <summary>Acceleration of the police car, in units per second squared.</summary>
    public float acceleration = 10;

    /// <summary>Braking deceleration of the police car, in units per second squared.</summary>
    public float breakingForce = 50;

    /// <summary>Top speed of the police car, in units per second.</summary>
    public float topSpeed = 20;

    public Robber robber = null!;

    public ChasingOfficer chasingOfficer = null!;

    public PoliceDog policeDog = null!;

    public Barrier barrier = null!;

    /// <summary>Waypoints of the police car's route around the block. It starts and ends at the parking space.</summary>
    public Transform[] wayPoints = [];

    /// <summary>Animator of the driver, who sleeps while the police car is parked.</summary>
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

    /// <summary>Whether the police car is about to drive through the yard, so that the characters there have to run away.</summary>
    public bool IsThreat { get; private set; }

    public bool IsParked { get; private set; } = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        aSource.PlayOneShot(hornClip);
        if (IsParked) DriveOff();
    }

    /// <summary>Wakes the driver, and starts the drive around the block.</summary>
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
        else snoreParticles.Stop(clear: true);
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

    /// <summary>Triggers the events on the route that the police car has passed in this frame.</summary>
    /// <param name="previousProgress">Route progress in the last frame, from 0 to 1.</param>
    /// <param name="progress">Current route progress, from 0 to 1.</param>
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

    /// <summary>Whether the police car has passed a point on its route in this frame. All values are route progress, from 0 to 1.</summary>
    static bool HasPassed(float point, float previousProgress, float progress) => previousProgress <= point && progress > point;

    /// <summary>Returns the police car's speed for the next frame, in units per second. It brakes as late as possible.</summary>
    float GetNextSpeed(float speed, float remainingDistance)
    {
        float brakingDistance = speed * speed / (2 * breakingForce);
        bool isBraking = remainingDistance <= brakingDistance;
        float currentAcceleration = isBraking ? -breakingForce : acceleration * (1 - speed / topSpeed);
        return Math.Clamp(speed + Time.Delta * currentAcceleration, 0, topSpeed);
    }
}
