namespace Mobbi.RescueAdventure;

/// <summary>
/// A nozzle. Its drops fly, bounce off what they hit and tell it so, and end as puddles. It also knows where its jet will meet its target,
/// so that whoever holds it can aim. That one lets it spray, once a frame.
/// </summary>
public sealed class WaterSquirter : Component
{
    /// <summary>One drop in so many tells what it has hit; one in so many others leaps away smaller.⧉2</summary>
    const int DropsPerHitEvent = 5;
    const int DropsPerBounce = 3;

    /// <summary>How loud hits are at first, so that they stay so for a while, and the seconds in which that fades.⧉2</summary>
    const float HitVolume = 2;
    const float HitFadeTime = .2f;

    const float MinAudibleVolume = .1f;

    /// <summary>Units a second, and drops a second.⧉2</summary>
    public float velocity = 10;
    public float emissionRate = 75;

    public int maxParticles = 100;

    /// <summary>Share of its speed that a drop keeps when it bounces.</summary>
    public float waterBounceDamp = .2f;

    public float particleScaleMultiplier = 1;

    public Vector3 gravity = new(0, -15, 0);

    public float floorLevel;

    /// <summary>One bit for each layer that drops hit.</summary>
    public uint hitMask;

    /// <summary>Shows the drops.</summary>
    public ParticleSystem drops = null!;

    public Puddles puddles = null!;

    public SoundSource aSourceSprayLoop = null!;
    public SoundSource aSourceDropHitGroundLoop = null!;
    public SoundSource aSourceDropHitColliderLoop = null!;

    Drop[] particles = [];
    Particle[] shown = [];
    int pointer;
    float dist;
    float waterHitsGroundVolume;
    float waterHitsColliderVolume;
    float groundFade;
    float colliderFade;
    float sprayVolume;
    Coroutine? sprayFade;

    struct Drop
    {
        public bool IsActive;
        public Vector3 Position;
        public Vector3 PrevPosition;
        public Vector3 Velocity;
        public float Scale;
    }

    public bool IsSquirting { get; private set; }

    /// <summary>What the jet is aimed at. With none, the last prediction stays.</summary>
    public Transform? SquirtTarget { get; set; }

    /// <summary>Where the jet meets the plane that faces it through its target; none if it never does.</summary>
    public Vector3? CurrentAimPosition { get; private set; }

    public void Squirt()
    {
        IsSquirting = true;
        FadeSpray(1);
    }

    /// <summary>What flies already flies on.</summary>
    public void Stop()
    {
        IsSquirting = false;
        FadeSpray(0);
    }

    /// <summary>Lets out the drops of this frame.</summary>
    public void UpdatePosition()
    {
        if (!IsSquirting) return;
        var from = Transform.Position;
        var direction = Transform.Forward;
        float gap = velocity / emissionRate;
        for (dist += Time.Delta * velocity; dist > gap; dist -= gap)
        {
            var position = from + direction * dist;
            particles[pointer] = new() { IsActive = true, Position = position, PrevPosition = position, Velocity = direction * velocity,
                Scale = particleScaleMultiplier };
            pointer = (pointer + 1) % maxParticles;
        }
        if (SquirtTarget.OrNull() is { } target) CurrentAimPosition = GetCurrentAimPosition(direction * velocity, target.Position);
    }

    /// <summary>Where water that sets out so fast will cross the plane through a place that faces the nozzle.</summary>
    public Vector3? GetCurrentAimPosition(Vector3 initVelocity, Vector3 squirtTargetPos)
    {
        const float Step = .15f;
        const int MostSteps = 50;
        var position = Transform.Position;
        var speed = initVelocity;
        var normal = (Transform.Position - squirtTargetPos).Normalized();
        var plane = new Plane(normal, -Vector3.Dot(normal, squirtTargetPos));
        Vector3? crossing = null;
        for (int i = 0; i < MostSteps; i++)
        {
            crossing = GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, new(position, speed.Normalized()));
            if (crossing is { } met && (speed * Step).LengthSquared() > Vector3.DistanceSquared(met, position)) break;
            position += speed * Step;
            speed += gravity * Step;
        }
        return crossing;
    }

    protected override void OnCreated()
    {
        particles = new Drop[maxParticles];
        shown = new Particle[maxParticles];
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < particles.Length; i++)
        {
            ref var drop = ref particles[i];
            if (!drop.IsActive) continue;
            drop.Position += drop.Velocity * Time.Delta;
            if (drop.Position.Y >= floorLevel) continue;
            drop.IsActive = false;
            puddles.Add(drop.Position with { Y = floorLevel });
            waterHitsGroundVolume = HitVolume;
        }
        FadeLoop(aSourceDropHitGroundLoop, ref waterHitsGroundVolume, ref groundFade);
        FadeLoop(aSourceDropHitColliderLoop, ref waterHitsColliderVolume, ref colliderFade);
    }

    protected override void OnPhysicsStep()
    {
        for (int i = 0; i < particles.Length; i++)
        {
            ref var drop = ref particles[i];
            if (!drop.IsActive) continue;
            if (Physics.LineCast(drop.PrevPosition, drop.Position, hitMask) is { } hit) Bounce(ref drop, i, hit);
            drop.PrevPosition = drop.Position;
            drop.Velocity += gravity * Time.PhysicsStep;
        }
    }

    protected override void OnLateUpdate()
    {
        int count = 0;
        foreach (ref var drop in particles.AsSpan())
            if (drop.IsActive)
                shown[count++] = new() { Position = drop.Position, Velocity = drop.Velocity, Size = drop.Scale * drops.Size.Max,
                    Lifetime = 1, Colour = drops.StartColour.From };
        if (count > 0 || drops.Count > 0) drops.SetParticles(shown.AsSpan(0, count));
    }

    void Bounce(ref Drop drop, int number, in RayHit hit)
    {
        drop.Velocity = Vector3.Reflect(drop.Velocity, hit.Normal) * waterBounceDamp;
        if (number % DropsPerBounce == 0)
        {
            float luck = Chance.Value;
            drop.Velocity *= 1.5f + .5f * luck;
            drop.Scale = particleScaleMultiplier * (1 - .5f * luck);
        }
        if (number % DropsPerHitEvent == 0) hit.Object.GetAbove<IHitByWaterHandler>()?.OnHitByWater(this);
        waterHitsColliderVolume = HitVolume;
    }

    static void FadeLoop(SoundSource loop, ref float volume, ref float fade)
    {
        volume = Smooth.Damp(volume, 0, ref fade, HitFadeTime);
        loop.Volume = MathF.Min(volume, 1);
        if (volume > MinAudibleVolume && !loop.IsPlaying) loop.Play();
        else if (volume < MinAudibleVolume && loop.IsPlaying) loop.Pause();
    }

    // Who sprays again while it fades out hears it at once.
    void FadeSpray(float volume)
    {
        if (sprayVolume == volume) return;
        sprayVolume = volume;
        if (volume > 0 && !aSourceSprayLoop.IsPlaying) aSourceSprayLoop.Play();
        float from = aSourceSprayLoop.Volume;
        Over(ref sprayFade, MathF.Abs(volume - from) * .2f, progress => aSourceSprayLoop.Volume = float.Lerp(from, volume, progress), () =>
        {
            if (volume == 0) aSourceSprayLoop.Stop();
        });
    }
}
