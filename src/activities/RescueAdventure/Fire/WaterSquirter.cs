namespace Mobbi.RescueAdventure;

/// <summary>
/// Nozzle that emits drops of water. The drops notify the objects that they hit, bounce off, and leave puddles on the ground. Also predicts
/// where the jet passes its target, for aiming. <see cref="UpdatePosition"/> must be called once per frame.
/// </summary>
public sealed class WaterSquirter : Component
{
    /// <summary>Number of drops per hit notification: only every fifth drop notifies the object that it hits.</summary>
    const int DropsPerHitEvent = 5;

    /// <summary>Number of drops per strong bounce: every third drop bounces off faster, and shrinks.</summary>
    const int DropsPerBounce = 3;

    /// <summary>Initial speed of the drops, in units per second.</summary>
    public float velocity = 10;

    /// <summary>Emission rate of the nozzle, in drops per second.</summary>
    public float emissionRate = 75;

    /// <summary>Maximum number of drops in mid-air at the same time.</summary>
    public int maxParticles = 100;

    /// <summary>Restitution of the drops: the fraction of their speed that remains after a bounce.</summary>
    public float waterBounceDamp = .2f;

    public float particleScaleMultiplier = 1;

    /// <summary>Gravitational acceleration of the drops, in units per second squared.</summary>
    public Vector3 gravity = new(0, -15, 0);

    public float floorLevel;

    /// <summary>Layer mask of the objects that the drops can hit.</summary>
    public uint hitMask;

    /// <summary>Particle system that renders the drops.</summary>
    public ParticleSystem dropSystem = null!;

    public Puddles puddles = null!;

    public SoundSource aSourceSprayLoop = null!;
    public SoundSource aSourceDropHitGroundLoop = null!;
    public SoundSource aSourceDropHitColliderLoop = null!;

    WaterDropPool drops = null!;

    /// <summary>Distance that the jet has travelled since the last drop was emitted, in units.</summary>
    float distanceSinceLastDrop;

    SpraySound spraySound = null!;
    SplashSound groundSplash = null!;
    SplashSound colliderSplash = null!;

    public bool IsSquirting { get; private set; }

    /// <summary>Target that the jet is aimed at. If null, <see cref="CurrentAimPosition"/> is not updated.</summary>
    public Transform? SquirtTarget { get; set; }

    /// <summary>
    /// Predicted point where the jet passes the target: its intersection with the plane that contains the target and faces the nozzle. Null
    /// if the jet does not reach this plane.
    /// </summary>
    public Vector3? CurrentAimPosition { get; private set; }

    /// <summary>Starts emitting drops.</summary>
    public void Squirt()
    {
        IsSquirting = true;
        spraySound.FadeIn();
    }

    /// <summary>Stops emitting drops. Drops in mid-air are not affected.</summary>
    public void Stop()
    {
        IsSquirting = false;
        spraySound.FadeOut();
    }

    /// <summary>
    /// Emits the drops for this frame, and updates <see cref="CurrentAimPosition"/>. Has no effect while the nozzle is off.
    /// </summary>
    public void UpdatePosition()
    {
        if (!IsSquirting) return;
        var nozzlePosition = Transform.Position;
        var direction = Transform.Forward;
        var dropVelocity = direction * velocity;
        float dropSpacing = velocity / emissionRate;
        distanceSinceLastDrop += Time.Delta * velocity;
        while (distanceSinceLastDrop > dropSpacing)
        {
            var dropPosition = nozzlePosition + direction * distanceSinceLastDrop;
            drops.Add(dropPosition, dropVelocity, particleScaleMultiplier);
            distanceSinceLastDrop -= dropSpacing;
        }
        if (SquirtTarget.AliveOrNull() is { } target)
            CurrentAimPosition = WaterJetPath.GetCurrentAimPosition(nozzlePosition, target.Position, dropVelocity, gravity);
    }

    protected override void OnCreated()
    {
        drops = new(maxParticles);
        spraySound = new(aSourceSprayLoop);
        groundSplash = new(aSourceDropHitGroundLoop);
        colliderSplash = new(aSourceDropHitColliderLoop);
    }

    protected override void OnUpdate()
    {
        foreach (ref var drop in drops.All)
        {
            if (!drop.IsActive) continue;
            drop.Position += drop.Velocity * Time.Delta;
            if (drop.Position.Y >= floorLevel) continue;
            drop.IsActive = false;
            puddles.AddPuddle(drop.Position with { Y = floorLevel });
            groundSplash.HandleHit();
        }
        groundSplash.Fade();
        colliderSplash.Fade();
    }

    protected override void OnPhysicsStep()
    {
        for (int i = 0; i < drops.All.Length; i++)
        {
            ref var drop = ref drops.All[i];
            if (!drop.IsActive) continue;
            if (Physics.LineCast(drop.PrevPosition, drop.Position, hitMask) is { } hit) Bounce(ref drop, i, hit);
            drop.PrevPosition = drop.Position;
            drop.Velocity += gravity * Time.PhysicsStep;
        }
    }

    protected override void OnLateUpdate() => drops.Draw(dropSystem);

    void Bounce(ref WaterDrop drop, int index, in RayHit hit)
    {
        drop.Velocity = Vector3.Reflect(drop.Velocity, hit.Normal) * waterBounceDamp;
        if (index % DropsPerBounce == 0)
        {
            float strength = GameRandom.NextValue;
            drop.Velocity *= 1.5f + .5f * strength;
            drop.Scale = particleScaleMultiplier * (1 - .5f * strength);
        }
        if (index % DropsPerHitEvent == 0) hit.Object.GetInParents<IHitByWaterHandler>()?.OnHitByWater(this);
        colliderSplash.HandleHit();
    }
}
