namespace Mobbi.UnderTheSea;

/// <summary>Brick that sinks slowly through water. Tapping a loose brick makes it hop and spin.</summary>
public class UnderwaterBuildingBrick : KiroBrick, ICollisionEnter
{
    const float SinkSeconds = 2.4f;
    const float MaxTapSeconds = .15f;

    /// <summary>Minimum duration for a press to count as holding the brick, in seconds.</summary>
    const float HoldSeconds = 2 * MaxTapSeconds;

    /// <summary>Speed of a tossed brick along the z axis per unit of distance from the creature, in units per second.</summary>
    const float TossDepthFactor = 3;

    const float SpinTorque = .2f;
    const float TorqueSeconds = .1f;

    /// <summary>Initial velocity of a brick tossed by a tap, in units per second. Taps alternate between left and right.</summary>
    static readonly Vector2 tossVelocity = new(3, 10.5f);

    public KeyframeCurve positionWobble = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));
    public SoundClip tapClip = SeaSounds.GetBubbleSound();

    Coroutine? sinking;
    double pointerDownTime;

    /// <summary>Direction of the next toss: 1 for right, -1 for left.</summary>
    float flipFlop = 1;

    protected static BuildSeaCreatureController Game => BuildSeaCreatureController.Instance;

    protected override bool PlaysTapSound => false;

    /// <summary>Time since the player last pressed the brick, in seconds.</summary>
    protected double PressDuration => Time.Now - pointerDownTime;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Game.aSource.PlayOneShot(tapClip);
        pointerDownTime = Time.Now;
        sinking?.Stop();
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        if (IsDragged) Game.ActiveObject = Transform;
    }

    public override void OnPointerUp(PointerEvent? pointer)
    {
        bool wasHeld = pointer == touchEventData;
        base.OnPointerUp(pointer);
        flipFlop = -flipFlop;
        bool isDrag = IsDragged && pointer?.MayBeTap == false;
        if (!wasHeld || isDrag || IsAnchored) return;
        bool isTap = PressDuration < MaxTapSeconds;
        if (isTap) Toss();
        AddRandomSpin();
    }

    public void OnCollisionEnter(Contact contact)
    {
        sinking?.Stop();
        if (rgdbody is { IsDynamic: true }) rgdbody.Velocity = default;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        floorLevel = Building.Transform.Position.Y;
        if (IsMenuItem && touchEventData is null && !IsAnchored) Restart(ref sinking, Sink());
    }

    // The base class limits the acceleration, which would prevent a brick from hopping after a tap.
    protected override void OnPhysicsStep()
    {
        if (PressDuration > HoldSeconds) base.OnPhysicsStep();
    }

    protected override void BlockCliked() => Game.ReleaseObject(Transform);

    protected override void BlockUnCliked() => Game.ReleaseObject(Transform);

    /// <summary>Tosses the brick to one side. The further it is from the creature, the more it moves in depth.</summary>
    void Toss() => rgdbody?.Velocity = new(flipFlop * tossVelocity.X, tossVelocity.Y, TossDepthFactor * Transform.Position.Z);

    void AddRandomSpin()
    {
        var direction = new Vector3(GameRandom.Range(-.3f, .1f), GameRandom.Range(-.5f, .5f), GameRandom.Range(-.3f, .1f));
        var torque = direction * (SpinTorque * flipFlop);
        Over(TorqueSeconds, _ => rgdbody?.AddTorque(torque));
    }

    IEnumerator<Wait> Sink()
    {
        // The menu positions a new brick only after the start of this coroutine.
        yield return Wait.NextFrame;
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        var uprightRotation = Angle.Euler(0, Transform.EulerAngles.Y, 0);
        yield return Over(SinkSeconds, progress =>
        {
            var position = Vector3.Lerp(start, start with { Y = floorLevel }, progress) + GetWobble(progress * SinkSeconds);
            Transform.SetPose(position, Blend.Lerp(rotation, uprightRotation, progress));
            rgdbody?.Velocity = default;
        });
    }

    /// <summary>Returns the wobble of a sinking brick as an offset from its straight path, in units.</summary>
    /// <param name="time">Time since the brick started to sink, in seconds.</param>
    Vector3 GetWobble(float time)
    {
        const float Amplitude = .25f;
        const float HorizontalQuarterPeriod = .8f;
        const float VerticalPeriod = 1.2f;
        float x = positionWobble.Evaluate(.25f * time / HorizontalQuarterPeriod);
        float y = positionWobble.Evaluate(time % VerticalPeriod / VerticalPeriod);
        return new Vector3(x, y, 0) * Amplitude;
    }
}
