namespace Mobbi.WorldAnimals;

/// <summary>
/// Surfer's van that sometimes parks at the beach. The player can push it along the road. If released to the right of its parking spot, it
/// parks again. Otherwise, it honks and drives away.
/// </summary>
public sealed class SurferVan : Component, IPointerDown, IDrag, IPointerUp
{
    /// <summary>Increase in the probability of an appearance after each interval without one.</summary>
    const float ChanceIncrease = .1f;

    /// <summary>Minimum distance to the right of its parking spot for a released van to park again, in units.</summary>
    const float ReturnDistance = 1;

    /// <summary>Minimum speed at which a released van always drives away, in units per second.</summary>
    const float FlingSpeed = 50;

    /// <summary>Acceleration of the van, in units per second squared.</summary>
    public float acceleration = 10;

    /// <summary>Deceleration of the van while braking, in units per second squared.</summary>
    public float breakingForce = 20;

    /// <summary>Top speed of the van when it drives by itself, in units per second.</summary>
    public float topSpeed = 10;

    /// <summary>Damping of speeds above <see cref="topSpeed"/>: fraction of the excess speed lost per second.</summary>
    public float excessiveSpeedDamp = 1;

    public Transform vanStartPoint = null!;
    public Transform vanArrivePoint = null!;
    public Transform vanDepartPoint = null!;
    public SoundSource aSourceLoop = null!;
    public SoundSource aSourceOneShot = null!;

    /// <summary>Increase in the pitch of the engine sound for each unit per second of the van's speed.</summary>
    public float enginePitchMultiplier = .1f;

    public SoundClip arrivedClip = null!;
    public SoundClip beepBeepClip = null!;
    public SoundClip engineLoopClip = null!;
    public TransitionData transitionData = null!;

    /// <summary>Interval between chances for the van to appear, in seconds.</summary>
    public float timeBetweenAppearanceRolls = 15;

    /// <summary>Probability that the van appears after each <see cref="timeBetweenAppearanceRolls"/>, from 0 to 1.</summary>
    public float chanceToAppear = .25f;

    readonly VanDrive drive;
    readonly VanDrag drag;
    Coroutine? driving;
    float originalChanceToAppear;

    public SurferVan()
    {
        var engine = new VanEngine(this);
        drive = new(this, engine);
        drag = new(this, drive, engine);
    }

    protected override void OnStarted()
    {
        originalChanceToAppear = chanceToAppear;
        CallEvery(timeBetweenAppearanceRolls, RollForAppearance);
        Object.IsActive = false;
    }

    /// <summary>Rolls for an appearance of the van. The probability increases each time the van does not appear.</summary>
    public void RollForAppearance()
    {
        if (!transitionData.IsActiveScene || Object.IsActive) return;
        if (GameRandom.Happens(chanceToAppear))
        {
            chanceToAppear = originalChanceToAppear;
            DoVanLoop();
        }
        else chanceToAppear += ChanceIncrease;
    }

    /// <summary>Makes the van appear and drive to its parking spot.</summary>
    public void DoVanLoop()
    {
        Transform.Position = vanStartPoint.Position;
        Object.IsActive = true;
        drive.Speed = topSpeed;
        GoToPosition(vanArrivePoint.Position, ParkedOnBeach);
    }

    /// <summary>Makes the van drive to a position.</summary>
    /// <param name="onArrived">Called when the van has stopped at the position.</param>
    public void GoToPosition(Vector3 target, Action onArrived) => Restart(ref driving, DriveTo(target, onArrived));

    IEnumerator<Wait> DriveTo(Vector3 target, Action onArrived)
    {
        yield return Wait.For(drive.DriveTo(target));
        onArrived();
    }

    /// <summary>Whether the van has to brake now to stop within the given distance, in units.</summary>
    public bool ShouldBreak(float distance) => drive.MustBrake(distance);

    /// <summary>Plays the parked sound when the van reaches its parking spot, or drives the van away if it has overshot.</summary>
    public void ParkedOnBeach()
    {
        // A fast van may have rolled past its parking place and out of view, where the player could not touch it.
        float distanceToParkingPlace = Vector3.Distance(Transform.Position, vanArrivePoint.Position);
        float distanceToExit = Vector3.Distance(Transform.Position, vanDepartPoint.Position);
        bool hasOvershot = distanceToExit < distanceToParkingPlace;
        if (hasOvershot)
        {
            Depart();
            return;
        }
        aSourceLoop.Clip = arrivedClip;
        aSourceLoop.Play();
    }

    public void Depart()
    {
        aSourceOneShot.PlayOneShot(beepBeepClip);
        GoToPosition(vanDepartPoint.Position, Departed);
    }

    public void Departed() => Object.IsActive = false;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (drag.IsActive) return;
        driving?.Stop();
        drag.Begin(pointer);
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (drag.IsDraggedBy(pointer)) drag.Follow(pointer);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (!drag.IsDraggedBy(pointer)) return;
        drag.End();
        bool isBeforeParkingPlace = Transform.Position.X > vanArrivePoint.Position.X + ReturnDistance;
        if (isBeforeParkingPlace && drive.Speed < FlingSpeed) GoToPosition(vanArrivePoint.Position, ParkedOnBeach);
        else Depart();
    }

    protected override void OnDisabled() => drag.Cancel();
}
