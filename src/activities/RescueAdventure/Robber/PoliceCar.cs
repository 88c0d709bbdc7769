namespace Mobbi.RescueAdventure;

/// <summary>
/// Parks behind its barrier, with a driver who sleeps. A tap wakes him, and he drives once around the block as if there were no people in
/// the yard.
/// </summary>
public sealed class PoliceCar : Component, IPointerDown
{
    /// <summary>Seconds until it moves, and shares of the way: people are safe, the barrier closes, it skids.⧉4</summary>
    const float StartDelay = .3f;
    const float SafeProgress = .2f;
    const float ThroughProgress = .35f;
    const float SkidProgress = .9f;

    /// <summary>Units a second, gained and lost in a second.⧉2</summary>
    public float acceleration = 10;
    public float breakingForce = 50;

    /// <summary>Units a second.</summary>
    public float topSpeed = 20;

    public Robber robber = null!;

    public ChasingOfficer chasingOfficer = null!;

    public PoliceDog policeDog = null!;

    public Barrier barrier = null!;

    /// <summary>Its way, from where it parks round to there.</summary>
    public Transform[] wayPoints = [];

    /// <summary>Of whoever sleeps at the wheel.</summary>
    public Animator sleepingOfficer = null!;

    public ParticleSystem snoring = null!;

    public Animator wheels = null!;

    public SoundSource aSource = null!;

    public SoundClip driveOffClip = null!;
    public SoundClip hornClip = null!;
    public SoundClip skidClip = null!;
    public SoundClip driverAwakeClip = null!;

    BezierLine driveOffLine = null!;
    Coroutine? drive;

    /// <summary>It sets out: get out of the way!</summary>
    public bool IsThreat { get; private set; }

    public bool IsParked { get; private set; } = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        aSource.PlayOneShot(hornClip);
        if (IsParked) DriveOff();
    }

    public void DriveOff()
    {
        Restart(ref drive, DriveAround());
        chasingOfficer.PoliceCarDriveOff();
        robber.PoliceCarDriveOff();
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
        if (sleeps) snoring.Play();
        else snoring.Stop();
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
        IsThreat = true;
        IsParked = false;
        barrier.Interactable = false;
        barrier.Raise();
        yield return Wait.Seconds(StartDelay);
        float length = driveOffLine.TotalDistance;
        float speed = 0;
        float progress = 0;
        for (float passed = 0, before = 0; length - passed > 1e-4f; before = progress)
        {
            bool brakes = length - passed <= speed * speed / (2 * breakingForce);
            speed = Math.Clamp(speed + Time.Delta * (brakes ? -breakingForce : acceleration * (1 - speed / topSpeed)), 0, topSpeed);
            // Braking in steps must not end a hand's breadth before the place.
            passed = MathF.Min(passed + MathF.Max(speed, .5f) * Time.Delta, length);
            progress = passed / length;
            wheels.SetFloat("currentSpeed", speed);
            Transform.SetPose(driveOffLine.GetPoint(progress), driveOffLine.GetRotation(progress));
            if (progress > SafeProgress) IsThreat = false;
            if (before <= ThroughProgress && progress > ThroughProgress)
            {
                barrier.Interactable = true;
                barrier.Lower();
            }
            if (before <= SkidProgress && progress > SkidProgress) aSource.PlayOneShot(skidClip);
            yield return Wait.Frame;
        }
        Park();
        yield return Wait.Seconds(Chance.Range(3, 6f));
        SetSleeping(true);
        if (policeDog.IsFree() && !robber.IsFree()) policeDog.BarkAtRobber();
    }
}
