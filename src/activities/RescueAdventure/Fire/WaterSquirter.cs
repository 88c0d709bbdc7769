namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a nozzle that emits drops of water. The drops notify the objects that they hit, bounce off, and leave puddles. The nozzle
/// also predicts where its jet reaches the target, so that its holder can aim. <see cref="UpdatePosition"/> has to be called in each frame.
/// </summary>
public sealed class WaterSquirter : Component
{
    /// <summary>Number of drops per hit event: every fifth drop notifies the object that it hits.</summary>
    const int DropsPerHitEvent = 5;

    /// <summary>Number of drops per strong bounce: every third drop bounces off faster and smaller.</summary>
    const int DropsPerBounce = 3;

    /// <summary>
    /// Initial volume of the splashing sound after a hit by water. It is above 1, so that the sound stays loud for a moment before it
    /// fades.
    /// </summary>
    const float HitVolume = 2;

    /// <summary>Smoothing time for the fade-out of the splashing sound of hits, in seconds.</summary>
    const float HitFadeTime = .2f;

    const float MinAudibleVolume = .1f;

    /// <summary>Initial speed of the water drops, in units per second.</summary>
    public float velocity = 10;

    /// <summary>Emission rate of the nozzle, in drops per second.</summary>
    public float emissionRate = 75;

    /// <summary>Maximum number of drops in the air at the same time.</summary>
    public int maxParticles = 100;

    /// <summary>Restitution of the water drops: the fraction of their speed that they keep after a bounce.</summary>
    public float waterBounceDamp = .2f;

    public float particleScaleMultiplier = 1;

    /// <summary>Gravitational acceleration of the drops, in units per second squared.</summary>
    public Vector3 gravity = new(0, -15, 0);

    public float floorLevel;

    /// <summary>Layer mask of the objects that the water drops can hit.</summary>
    public uint hitMask;

    /// <summary>Particle system that draws the water drops.</summary>
    public ParticleSystem dropSystem = null!;

    public Puddles puddles = null!;

    public SoundSource aSourceSprayLoop = null!;
    public SoundSource aSourceDropHitGroundLoop = null!;
    public SoundSource aSourceDropHitColliderLoop = null!;

    /// <summary>Pool of the water drops.</summary>
    Drop[] dropPool = [];

    /// <summary>Buffer for the drops in the air, as <see cref="dropSystem"/> draws them.</summary>
    Particle[] renderedDrops = [];

    int nextDropIndex;

    /// <summary>Length of the water jet that has left the nozzle since the last drop was emitted, in units.</summary>
    float distanceSinceLastDrop;

    float waterHitsGroundVolume;
    float waterHitsColliderVolume;
    float groundFadeVelocity;
    float colliderFadeVelocity;
    float targetSprayVolume;
    Coroutine? sprayFade;

    public bool IsSquirting { get; private set; }

    /// <summary>Target of the water jet. While it is null, <see cref="CurrentAimPosition"/> is not updated.</summary>
    public Transform? SquirtTarget { get; set; }

    /// <summary>
    /// Predicted point at which the jet crosses the plane that contains the target and faces the nozzle, or null if the jet does not reach
    /// this plane.
    /// </summary>
    public Vector3? CurrentAimPosition { get; private set; }

    /// <summary>Starts to emit water drops from the nozzle.</summary>
    public void Squirt()
    {
        IsSquirting = true;
        FadeSpray(1);
    }

    /// <summary>Stops emitting water drops. Existing drops continue to fly.</summary>
    public void Stop()
    {
        IsSquirting = false;
        FadeSpray(0);
    }

    /// <summary>Emits the drops of the current frame, and updates <see cref="CurrentAimPosition"/>.</summary>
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
            EmitDrop(dropPosition, dropVelocity);
            distanceSinceLastDrop -= dropSpacing;
        }
        if (SquirtTarget.AliveOrNull() is { } target) CurrentAimPosition = GetCurrentAimPosition(dropVelocity, target.Position);
    }

    /// <summary>
    /// Returns the point at which a drop with the given velocity crosses the plane that contains the target and faces the nozzle, or null
    /// if it does not reach this plane.
    /// </summary>
    public Vector3? GetCurrentAimPosition(Vector3 initVelocity, Vector3 squirtTargetPos)
    {
        const float TimeStep = .15f;
        const int MaxSteps = 50;
        var position = Transform.Position;
        var dropVelocity = initVelocity;
        var normal = (Transform.Position - squirtTargetPos).Normalized();
        var plane = new Plane(normal, -Vector3.Dot(normal, squirtTargetPos));
        Vector3? crossing = null;
        for (int i = 0; i < MaxSteps; i++)
        {
            crossing = GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, new(position, dropVelocity.Normalized()));
            var movement = dropVelocity * TimeStep;
            if (crossing is { } point && movement.LengthSquared() > Vector3.DistanceSquared(point, position)) break;
            position += movement;
            dropVelocity += gravity * TimeStep;
        }
        return crossing;
    }

    protected override void OnCreated()
    {
        dropPool = new Drop[maxParticles];
        renderedDrops = new Particle[maxParticles];
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < dropPool.Length; i++)
        {
            ref var drop = ref dropPool[i];
            if (!drop.IsActive) continue;
            drop.Position += drop.Velocity * Time.Delta;
            if (drop.Position.Y >= floorLevel) continue;
            drop.IsActive = false;
            puddles.AddPuddle(drop.Position with { Y = floorLevel });
            waterHitsGroundVolume = HitVolume;
        }
        FadeLoop(aSourceDropHitGroundLoop, ref waterHitsGroundVolume, ref groundFadeVelocity);
        FadeLoop(aSourceDropHitColliderLoop, ref waterHitsColliderVolume, ref colliderFadeVelocity);
    }

    protected override void OnPhysicsStep()
    {
        for (int i = 0; i < dropPool.Length; i++)
        {
            ref var drop = ref dropPool[i];
            if (!drop.IsActive) continue;
            if (Physics.LineCast(drop.PrevPosition, drop.Position, hitMask) is { } hit) Bounce(ref drop, i, hit);
            drop.PrevPosition = drop.Position;
            drop.Velocity += gravity * Time.PhysicsStep;
        }
    }

    protected override void OnLateUpdate()
    {
        int count = 0;
        foreach (ref var drop in dropPool.AsSpan())
        {
            if (!drop.IsActive) continue;
            renderedDrops[count] = new()
            {
                Position = drop.Position,
                Velocity = drop.Velocity,
                Size = drop.Scale * dropSystem.Size.Max,
                Lifetime = 1,
                Colour = dropSystem.StartColourRange.From,
            };
            count++;
        }
        if (count > 0 || dropSystem.Count > 0) dropSystem.SetParticles(renderedDrops.AsSpan(0, count));
    }

    /// <summary>Adds a water drop. If the maximum number is in the air, the new drop replaces the oldest drop.</summary>
    void EmitDrop(Vector3 position, Vector3 dropVelocity)
    {
        dropPool[nextDropIndex] = new()
        {
            IsActive = true,
            Position = position,
            PrevPosition = position,
            Velocity = dropVelocity,
            Scale = particleScaleMultiplier,
        };
        nextDropIndex = (nextDropIndex + 1) % maxParticles;
    }

    void Bounce(ref Drop drop, int index, in RayHit hit)
    {
        drop.Velocity = Vector3.Reflect(drop.Velocity, hit.Normal) * waterBounceDamp;
        if (index % DropsPerBounce == 0)
        {
            float strength = GameRandom.NextValue;
            drop.Velocity *= 1.5f + .5f * strength;
            drop.Scale = particleScaleMultiplier * (1 - .5f * strength);
        }
        if (index % DropsPerHitEvent == 0) hit.Object.GetInParents<IHitByWaterHandler>()?.OnHitByWater(this);
        waterHitsColliderVolume = HitVolume;
    }

    /// <summary>Fades out the looping sound of water hitting a target, and pauses it when it is inaudible.</summary>
    static void FadeLoop(SoundSource loop, ref float volume, ref float fadeVelocity)
    {
        volume = Smooth.Damp(volume, 0, ref fadeVelocity, HitFadeTime);
        loop.Volume = MathF.Min(volume, 1);
        if (volume > MinAudibleVolume && !loop.IsPlaying) loop.Play();
        else if (volume < MinAudibleVolume && loop.IsPlaying) loop.Pause();
    }

    /// <summary>Fades the sound of the water jet in or out, from its current volume.</summary>
    void FadeSpray(float targetVolume)
    {
        const float FadeTime = .2f;
        if (targetSprayVolume == targetVolume) return;
        targetSprayVolume = targetVolume;
        if (targetVolume > 0 && !aSourceSprayLoop.IsPlaying) aSourceSprayLoop.Play();
        float startVolume = aSourceSprayLoop.Volume;
        Over(ref sprayFade, MathF.Abs(targetVolume - startVolume) * FadeTime,
            progress => aSourceSprayLoop.Volume = float.Lerp(startVolume, targetVolume, progress), () =>
            {
                if (targetVolume == 0) aSourceSprayLoop.Stop();
            });
    }

    struct Drop
    {
        public bool IsActive;
        public Vector3 Position;
        public Vector3 PrevPosition;
        public Vector3 Velocity;
        public float Scale;
    }
}
