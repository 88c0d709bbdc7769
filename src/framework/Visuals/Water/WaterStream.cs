namespace Mobbi;

/// <summary>
/// A jet of water. Simulates drops that fly one behind the other, and draws them as a line. The jet ends where it hits an object, and
/// raises an event. Its owner must call <see cref="UpdateStream"/> once per frame.
/// </summary>
public class WaterStream : Component
{
    public enum WaterState { Idle, Active, Stopping }

    const int MaxDrops = 64;

    // Distance of the first drop from the nozzle, in units, from which others follow.
    const float MinProjectileGap = .4f;

    // Duration of the fade-out after the water was turned off, in seconds. Without it, the jet would be left hanging in the air.
    const float FadeTime = .25f;

    readonly Vector3[] line = new Vector3[MaxDrops + 2];
    NonAllocCollection<WaterProjectile> projectiles = new(MaxDrops);
    LineRenderer waterRenderer = null!;
    float waterOffset;
    float opacity;
    WaterState state;

    /// <summary>
    /// Speed of the water in units per second, before <see cref="flowSpeedMultiplier"/> is applied. Also the speed of the texture.
    /// </summary>
    public float flowSpeed = 2;

    public float flowSpeedMultiplier = 3;

    /// <summary>Acceleration of the drops, in units per second squared.</summary>
    public float gravity = 9.81f;

    /// <summary>Lifetime of a drop, in seconds.</summary>
    public float maxLifeTime = .75f;

    /// <summary>Number of particles per second where the water hits an object.</summary>
    public float splashParticleEmission = 10;

    /// <summary>Layers that the water can hit, as a bit mask.</summary>
    public uint waterCollisionMask = uint.MaxValue;

    public ParticleSystem[] hitParticleSystems = [];

    /// <summary>Raised in each frame in which the water hits an object.</summary>
    public event Action<Transform>? OnStreamHit;

    struct WaterProjectile
    {
        public Vector3 position;
        public Vector3 velocity;
        public float aliveTime;
    }

    public bool IsActive => state == WaterState.Active;

    /// <summary>The drop that is nearest to the nozzle. Null if there is no water.</summary>
    protected (Vector3 Position, Vector3 Velocity)? NewestDrop =>
        projectiles.Count > 0 ? (projectiles[0].position, projectiles[0].velocity) : null;

    public void SetFlowSpeedMultiplier(float multiplier) => flowSpeedMultiplier = multiplier;

    /// <summary>Turns the water on or off. Existing drops continue to fly.</summary>
    public virtual void SetActive(bool active) => state = active ? WaterState.Active : WaterState.Stopping;

    /// <summary>Turns the water off and removes all drops.</summary>
    public void StopImmediately()
    {
        state = WaterState.Stopping;
        projectiles.Clear();
    }

    /// <summary>Advances the jet by one frame.</summary>
    /// <param name="startPosition">The nozzle. The water flows along its z axis.</param>
    public void UpdateStream(Transform startPosition)
    {
        Emit(startPosition);
        Move();
        var hit = TrimAtHit();
        Draw(startPosition, hit?.Point);
        if (hit is { } met) PlayHitEffects(met);
    }

    protected override void OnCreated() => waterRenderer = this.Require<LineRenderer>();

    void Emit(Transform nozzle)
    {
        if (IsActive && HasRoomForDrop(nozzle.Position))
        {
            var velocity = nozzle.DirectionToWorld(new(0, 0, flowSpeed * flowSpeedMultiplier));
            projectiles.Unshift(new() { position = nozzle.Position, velocity = velocity });
        }
        if (state != WaterState.Stopping || projectiles.Count > 0) return;
        state = WaterState.Idle;
        waterOffset = 0;
    }

    bool HasRoomForDrop(Vector3 position)
    {
        if (projectiles.Count == 0) return true;
        return projectiles.Count < MaxDrops && Vector3.Distance(projectiles.Last.position, position) > MinProjectileGap;
    }

    void Move()
    {
        for (int i = 0; i < projectiles.Count; i++)
        {
            ref var drop = ref projectiles[i];
            drop.aliveTime += Time.Delta;
            drop.position += drop.velocity * Time.Delta;
            drop.velocity.Y -= Time.Delta * gravity;
        }
        if (projectiles.Count != 1 || IsActive) return;
        projectiles.Clear();
        waterOffset = 0;
    }

    // Removes all drops behind one that is too old or that hits an object. Returns the hit, or null.
    RayHit? TrimAtHit()
    {
        for (int i = 0; i < projectiles.Count; i++)
        {
            if (projectiles[i].aliveTime > maxLifeTime) projectiles.PopFrom(i);
            if (i == 0) continue;
            if (Physics.LineCast(projectiles[i - 1].position, projectiles[i].position, waterCollisionMask) is not { } hit) continue;
            projectiles.PopFrom(i - 1);
            OnStreamHit?.Invoke(hit.Object.Transform);
            return hit;
        }
        return null;
    }

    void Draw(Transform nozzle, Vector3? end)
    {
        int count = 0;
        opacity = IsActive ? 1 : MathF.Max(opacity - Time.Delta / FadeTime, 0);
        waterRenderer.Material.Properties.Set(Surface.Alpha, opacity);
        if (IsActive)
        {
            waterOffset -= flowSpeed * Time.Delta;
            waterRenderer.Material.Properties.Set(Surface.TextureOffset, waterOffset);
            line[count++] = nozzle.Position;
        }
        float previousAge = 0;
        for (int i = 0; i < projectiles.Count; i++)
        {
            var drop = projectiles[i];
            if (count > 0 && IsTorn(line[count - 1], drop, drop.aliveTime - previousAge))
            {
                end = null;
                break;
            }
            line[count++] = drop.position;
            previousAge = drop.aliveTime;
        }
        if (end is { } point) line[count++] = point;
        waterRenderer.SetPoints(line.AsSpan(0, count));
    }

    // Whether a drop is too far from the previous point of the line, which happens when the nozzle is moved quickly. The line ends there.
    static bool IsTorn(Vector3 previous, in WaterProjectile drop, float seconds) =>
        Vector3.Distance(previous, drop.position) > MinProjectileGap + 2 * seconds * drop.velocity.Length();

    void PlayHitEffects(in RayHit hit)
    {
        var rotation = Angle.LookRotation(hit.Normal);
        foreach (var system in hitParticleSystems)
        {
            system.Transform.SetPose(hit.Point, rotation);
            system.Emit(Math.Max(1, (int)(splashParticleEmission * Time.Delta)));
        }
    }
}
