namespace Mobbi;

/// <summary>
/// A jet of water: drops that fly one behind the other, drawn as one line. It ends where it hits something, and tells what that is. Its
/// owner lets it move, once a frame.
/// </summary>
public class WaterStream : Component
{
    public enum WaterState { Idle, Active, Stopping }

    const int MaxDrops = 64;

    // How far the first drop has to be away before others follow it.
    const float MinProjectileGap = .4f;

    // Seconds in which it fades once it is shut off. Behind a nozzle that was moved quickly, it would hang in the air like a rod.
    const float FadeTime = .25f;

    readonly Vector3[] line = new Vector3[MaxDrops + 2];
    NonAllocCollection<WaterProjectile> projectiles = new(MaxDrops);
    LineRenderer waterRenderer = null!;
    float waterOffset;
    float opacity;
    WaterState state;

    /// <summary>
    /// Units a second, multiplied by <see cref="flowSpeedMultiplier"/>. It is also the speed at which the picture runs along.
    /// </summary>
    public float flowSpeed = 2;

    public float flowSpeedMultiplier = 3;

    public float gravity = 9.81f;

    /// <summary>Seconds that a drop flies.</summary>
    public float maxLifeTime = .75f;

    /// <summary>Bits of spray a second, where it hits.</summary>
    public float splashParticleEmission = 10;

    /// <summary>One bit for each layer that it can hit.</summary>
    public uint waterCollisionMask = uint.MaxValue;

    public ParticleSystem[] hitParticleSystems = [];

    /// <summary>Raised for as long as it hits something.</summary>
    public event Action<Transform>? OnStreamHit;

    struct WaterProjectile
    {
        public Vector3 position;
        public Vector3 velocity;
        public float aliveTime;
    }

    public bool IsActive => state == WaterState.Active;

    /// <summary>The drop that is nearest to the nozzle; none if no water flies.</summary>
    protected (Vector3 Position, Vector3 Velocity)? NewestDrop =>
        projectiles.Count > 0 ? (projectiles[0].position, projectiles[0].velocity) : null;

    public void SetFlowSpeedMultiplier(float multiplier) => flowSpeedMultiplier = multiplier;

    /// <summary>Drops that are in the air fly on.</summary>
    public virtual void SetActive(bool active) => state = active ? WaterState.Active : WaterState.Stopping;

    public void StopImmediately()
    {
        state = WaterState.Stopping;
        projectiles.Clear();
    }

    /// <param name="startPosition">The nozzle: it spouts along its z axis.</param>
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
        var from = nozzle.Position;
        if (IsActive && (projectiles.Count == 0
            || projectiles.Count < MaxDrops && Vector3.Distance(projectiles.Last.position, from) > MinProjectileGap))
            projectiles.Unshift(new() { position = from, velocity = nozzle.DirectionToWorld(new(0, 0, flowSpeed * flowSpeedMultiplier)) });
        if (state != WaterState.Stopping || projectiles.Count > 0) return;
        state = WaterState.Idle;
        waterOffset = 0;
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

    // Behind a drop that is too old, and behind whatever it hits, there is no water.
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
        float since = 0;
        for (int i = 0; i < projectiles.Count; i++)
        {
            var drop = projectiles[i];
            if (count > 0 && IsTorn(line[count - 1], drop, drop.aliveTime - since))
            {
                end = null;
                break;
            }
            line[count++] = drop.position;
            since = drop.aliveTime;
        }
        if (end is { } point) line[count++] = point;
        waterRenderer.SetPoints(line.AsSpan(0, count));
    }

    // A nozzle that is flung about leaves drops behind, and no jet from one of its places to the next.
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
