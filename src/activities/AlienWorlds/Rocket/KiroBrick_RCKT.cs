using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>A part of the rocket. Loose ones weigh nothing: they float about beside the building, and none of them is ever lost.</summary>
public sealed class KiroBrick_RCKT : KiroBrick
{
    /// <summary>How strongly it is drawn to where it floats, and the share of its speed that it loses in a second.⧉2</summary>
    const float Attraction = .5f;
    const float Damping = .7f;

    /// <summary>Units that it strays from there, and seconds of one round.⧉2</summary>
    const float DriftRadius = .15f;
    const float DriftPeriod = 7;

    /// <summary>Degrees a second at most, so that a finger can still see what it takes.</summary>
    const float MaxSpin = 40;

    /// <summary>How strongly it is turned upright, and the degrees that it rocks to each side then.⧉2</summary>
    const float UprightStrength = 3;
    const float RockingDegrees = 9;

    /// <summary>Units from its place at which it is there, and units a second below which something keeps it from there.⧉2</summary>
    const float ArrivalDistance = .3f;
    const float BlockedSpeed = .1f;

    /// <summary>Where it floats when it is loose.</summary>
    public Vector3 floatPosition;

    public SinkingWrap wrap = null!;

    /// <summary>Only engines have one.</summary>
    public ParticleSystem? flame;

    /// <summary>Where an astronaut can sit; most bricks have none.</summary>
    public List<AttachPoint> RocketAttachPoints => attachpoints;

    bool IsLoose => rgdbody is { IsDynamic: true };

    /// <summary>Is a part of what flies from now on, and pushes nothing out of its way.</summary>
    public void Ride(Transform rocket)
    {
        Transform.SetParent(rocket, keepWorld: true);
        SetSolid(false);
    }

    /// <summary>Comes off whatever it was a part of.</summary>
    public void FlyOff(Vector3 push)
    {
        Transform.SetParent(null, keepWorld: true);
        Building.ReleaseBrick(this);
        velocity = default;
        LetFall();
        Interactable = true;
        this.Require<PhysicsBody>().Velocity = push;
        this.Require<PhysicsBody>().AngularVelocity = MaxSpin * Chance.OnSphere();
    }

    /// <summary>Floats down into the picture from above it.</summary>
    public void ComeFromAbove(float height)
    {
        Object.IsActive = true;
        Transform.SetPose(floatPosition with { Y = height }, Quaternion.Identity);
        LetFall();
        this.Require<PhysicsBody>().Velocity = default;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        this.Require<PhysicsBody>().UsesGravity = false;
        this.Require<PhysicsBody>().MaxAngularVelocity = 3 * MaxSpin;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (rgdbody is not { IsDynamic: true } body) return;
        float time = (float)Time.Now * MathF.Tau / DriftPeriod + floatPosition.X + floatPosition.Y;
        var position = Transform.Position;
        var offset = floatPosition + DriftRadius * new Vector3(MathF.Sin(time), MathF.Cos(.8f * time), 0) - position;
        // However it was let go, it comes forward to where nothing covers it.
        if (position.Z != floatPosition.Z) Transform.Position =
            position with { Z = position.Z.MoveToward(floatPosition.Z, Time.PhysicsStep) };
        // Kept from its place by others it slips through them, or all of them would hang there in a heap.
        bool isSolid = !this.Require<BoxCollider>().IsTrigger;
        bool isThere = offset.Length() < ArrivalDistance;
        if (isSolid ? !isThere && body.Velocity.Length() < BlockedSpeed : isThere) SetSolid(!isSolid);
        body.Velocity += (Attraction * offset - Damping * body.Velocity).With(z: 0) * Time.PhysicsStep;
        // Bricks that lie across each other would look like a heap that hangs in the air.
        float tilt = GeometryClasses.SignedAngle(Transform.Angles.Z) - RockingDegrees * MathF.Sin(time);
        body.AngularVelocity -= new Vector3(0, 0, UprightStrength * tilt + 2 * body.AngularVelocity.Z) * Time.PhysicsStep;
    }

    protected override void OnUpdate() => wrap.IsWorldWrapping = IsLoose && SceneController_RCKT.Instance.launcher.IsBuilding;

    // It may have slipped through others a moment ago.
    protected override void BlockCliked() => SetSolid(true);

    /// <summary>There will be no other in its place.</summary>
    protected override void OnBecameInvisible() { }
}
