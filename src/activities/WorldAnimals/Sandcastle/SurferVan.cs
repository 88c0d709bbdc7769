namespace Mobbi.WorldAnimals;

/// <summary>
/// Comes to the beach now and then and parks there. A finger pushes it to and fro: let go where it came from, it parks again, anywhere else
/// it honks and drives off.
/// </summary>
public sealed class SurferVan : Component, IPointerDown, IDrag, IPointerUp
{
    /// <summary>With each time that it stays away, it is likelier to come.</summary>
    const float ChanceIncrease = .1f;

    /// <summary>Units beyond its place from which it comes back, unless it is flung as fast as this.⧉2</summary>
    const float ReturnDistance = 1;
    const float FlingSpeed = 50;

    /// <summary>
    /// Within this distance it has arrived. Nearer than it drives in a frame, it might speed up and brake in turn for ever.
    /// </summary>
    const float Arrived = .01f;

    Coroutine? driving;
    Coroutine? metering;
    PointerEvent? touchEventData;
    float currentSpeed;
    float originalChanceToAppear;
    float fingerStartX;
    float vanStartX;
    Plane draggingPlane;

    /// <summary>Units a second, gained each second, and lost when it brakes; then its usual speed.⧉3</summary>
    public float acceleration = 10;
    public float breakingForce = 20;
    public float topSpeed = 10;

    /// <summary>The share of what is too fast that it loses in a second.</summary>
    public float excessiveSpeedDamp = 1;

    public Transform vanStartPoint = null!;
    public Transform vanArrivePoint = null!;
    public Transform vanDepartPoint = null!;
    public SoundSource aSourceLoop = null!;
    public SoundSource aSourceOneShot = null!;
    public float enginePitchMultiplier = .1f;
    public SoundClip arrivedClip = null!;
    public SoundClip beepBeepClip = null!;
    public SoundClip engineLoopClip = null!;
    public TransitionData transitionData = null!;

    /// <summary>Seconds from one time that it may come to the next.</summary>
    public float timeBetweenAppearanceRolls = 15;

    public float chanceToAppear = .25f;

    public void RollForAppearance()
    {
        if (!transitionData.IsActiveScene || Object.IsActive) return;
        if (Chance.Happens(chanceToAppear))
        {
            chanceToAppear = originalChanceToAppear;
            DoVanLoop();
        }
        else chanceToAppear += ChanceIncrease;
    }

    public void DoVanLoop()
    {
        Transform.Position = vanStartPoint.Position;
        Object.IsActive = true;
        currentSpeed = topSpeed;
        GoToPosition(vanArrivePoint.Position, ParkedOnBeach);
    }

    public void GoToPosition(Vector3 target, Action callback) => Restart(ref driving, DriveTo(target, callback));

    public void ParkedOnBeach()
    {
        // Thrown, it may have rolled past its place and out of the picture, where nobody could take it again.
        if (Vector3.Distance(Transform.Position, vanDepartPoint.Position) < Vector3.Distance(Transform.Position, vanArrivePoint.Position))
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

    public bool ShouldBreak(float distance) => currentSpeed < 0 || distance <= currentSpeed * currentSpeed / (2 * breakingForce);

    protected override void OnStarted()
    {
        originalChanceToAppear = chanceToAppear;
        CallEvery(timeBetweenAppearanceRolls, RollForAppearance);
        Object.IsActive = false;
    }

    protected override void OnDisabled() => touchEventData = null;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return;
        touchEventData = pointer;
        driving?.Stop();
        currentSpeed = 0;
        draggingPlane = DragPlane.Through(Transform.Position);
        vanStartX = Transform.Position.X;
        fingerStartX = draggingPlane.PointUnder(pointer, Camera.Main)?.X ?? vanStartX;
        Restart(ref metering, MeasureSpeed(pointer));
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData && draggingPlane.PointUnder(pointer, Camera.Main) is { } point)
            Transform.Position = Transform.Position with { X = vanStartX + point.X - fingerStartX };
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        metering?.Stop();
        if (Transform.Position.X > vanArrivePoint.Position.X + ReturnDistance && currentSpeed < FlingSpeed)
            GoToPosition(vanArrivePoint.Position, ParkedOnBeach);
        else Depart();
    }

    void StartEngine()
    {
        aSourceLoop.Clip = engineLoopClip;
        aSourceLoop.Loops = true;
        aSourceLoop.Play();
    }

    void Rev() => aSourceLoop.Pitch = MathF.Min(MathF.Abs(currentSpeed * enginePitchMultiplier), 2);

    IEnumerator<Wait> MeasureSpeed(PointerEvent pointer)
    {
        const float Period = .05f;
        StartEngine();
        while (pointer == touchEventData)
        {
            float last = Transform.Position.X;
            yield return Wait.Seconds(Period);
            // It drives toward smaller x.
            currentSpeed = (last - Transform.Position.X) / Period;
            Rev();
        }
    }

    IEnumerator<Wait> DriveTo(Vector3 target, Action callback)
    {
        var ahead = ((target - Transform.Position) with { Y = 0 }).Normalized();
        Transform.Rotation = Angle.LookRotation(ahead);
        StartEngine();
        while (Vector3.Dot(ahead, target - Transform.Position) > Arrived)
        {
            float tooFast = MathF.Max(0, MathF.Abs(currentSpeed) - topSpeed);
            currentSpeed -= excessiveSpeedDamp * Time.Delta * MathF.Sign(currentSpeed) * tooFast;
            bool brakes = currentSpeed >= 0 && ShouldBreak(Vector3.Distance(target, Transform.Position));
            currentSpeed += (currentSpeed < 0 ? breakingForce : brakes ? -breakingForce : acceleration) * Time.Delta;
            Drive();
            yield return Wait.Frame;
        }
        while (MathF.Abs(currentSpeed) > 1)
        {
            currentSpeed *= 1 - excessiveSpeedDamp * Time.Delta;
            Drive();
            yield return Wait.Frame;
        }
        currentSpeed = 0;
        aSourceLoop.Stop();
        aSourceLoop.Pitch = 1;
        aSourceLoop.Loops = false;
        callback();

        void Drive()
        {
            Transform.Position += ahead * (currentSpeed * Time.Delta);
            Rev();
        }
    }
}
