namespace Mobbi.UnderTheSea;

/// <summary>A brick in the water: it sinks with a wobble, and hops and rocks when it is tapped.</summary>
public class UnderwaterBuildingBrick : KiroBrick, ICollisionEnter
{
    const float SinkSeconds = 2.4f;
    const float MaxTapSeconds = .15f;

    public KeyCurve positionWobble = new((0, 0), (.25f, 1), (.75f, -1), (1, 0));
    public SoundClip tapClip = SeaSounds.Blub();

    Coroutine? sinking;
    double pointerDownTime;
    float flipFlop = 1;

    protected static BuildSeaCreatureController Creature => BuildSeaCreatureController.Instance;

    protected override bool PlaysTapSound => false;

    /// <summary>Seconds since a finger last came down on it.</summary>
    protected double PressDuration => Time.Now - pointerDownTime;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        Creature.aSource.PlayOneShot(tapClip);
        pointerDownTime = Time.Now;
        sinking?.Stop();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (IsDragged) Creature.ActiveObject = Transform;
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        bool wasHeld = eventData == touchEventData;
        base.OnPointerUp(eventData);
        flipFlop = -flipFlop;
        if (!wasHeld || IsDragged || IsAnchored) return;
        if (PressDuration < MaxTapSeconds) rgdbody?.Velocity = new(flipFlop * 3, 10.5f, 3 * Transform.Position.Z);
        var torque = new Vector3(Chance.Range(-.3f, .1f), Chance.Range(-.5f, .5f), Chance.Range(-.3f, .1f)) * (.2f * flipFlop);
        Over(.1f, _ => rgdbody?.AddTorque(torque));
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

    // Only a body that is hit is held back from shooting off; a hop is meant to.
    protected override void OnPhysicsStep()
    {
        if (PressDuration > 2 * MaxTapSeconds) base.OnPhysicsStep();
    }

    protected override void BlockCliked() => Creature.ReleaseObject(Transform);

    protected override void BlockUnCliked() => Creature.ReleaseObject(Transform);

    IEnumerator<Wait> Sink()
    {
        // A menu puts it in its place only after it has started it.
        yield return Wait.Frame;
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        var level = Angle.Euler(0, Transform.Angles.Y, 0);
        yield return Over(SinkSeconds, progress =>
        {
            var wobble = new Vector3(positionWobble.Evaluate(.25f * progress * SinkSeconds / .8f),
                positionWobble.Evaluate(progress * SinkSeconds % 1.2f / 1.2f), 0) * .25f;
            Transform.SetPose(Vector3.Lerp(start, start with { Y = floorLevel }, progress) + wobble, Blend.Lerp(rotation, level, progress));
            rgdbody?.Velocity = default;
        });
    }
}
