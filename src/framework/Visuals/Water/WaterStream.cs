namespace Mobbi;

/// <summary>
/// Jet of water. Simulates a row of drops and draws them as a line. The jet ends where it hits an object, and raises an event. The owner
/// must call <see cref="UpdateStream"/> once per frame.
/// </summary>
public class WaterStream : Component
{
    public enum WaterState { Idle, Active, Stopping }

    const int MaxDrops = 64;

    // Distance between the first drop and the nozzle, in units, above which further drops are emitted.
    const float MinDropGap = .4f;

    // Duration of the jet's fade-out after the water has been turned off, in seconds, so that the rest of the jet does not hang in the air.
    const float FadeTime = .25f;

    readonly Vector3[] line = new Vector3[MaxDrops + 2];
    NonAllocCollection<Drop> drops = new(MaxDrops);
    LineRenderer waterRenderer = null!;
    float waterOffset;
    float opacity;
    WaterState state;

    /// <summary>
    /// Initial speed of the water jet, in units per second, before <see cref="flowSpeedMultiplier"/> is applied. Also the scrolling speed
    /// of the texture.
    /// </summary>
    public float flowSpeed = 2;

    public float flowSpeedMultiplier = 3;

    /// <summary>Gravity: downward acceleration of the water drops, in units per second squared.</summary>
    public float gravity = 9.81f;

    /// <summary>Lifetime of a water drop, in seconds.</summary>
    public float maxLifeTime = .75f;

    /// <summary>Number of splash particles that are emitted per second where the water hits an object.</summary>
    public float splashParticleEmission = 10;

    /// <summary>Layer mask for the objects that the water jet can hit.</summary>
    public uint waterCollisionMask = uint.MaxValue;

    public ParticleSystem[] hitParticleSystems = [];

    /// <summary>Raised in each frame in which the water hits an object, with the object's transform.</summary>
    public event Action<Transform>? OnStreamHit;

    struct Drop
    {
        public Vector3 position;
        public Vector3 velocity;
        public float aliveTime;
    }

    public bool IsActive => state == WaterState.Active;

    /// <summary>Position and velocity of the drop nearest to the nozzle, or null if there is no water.</summary>
    protected (Vector3 Position, Vector3 Velocity)? NewestDrop =>
        drops.Count > 0 ? (drops[0].position, drops[0].velocity) : null;

    public void SetFlowSpeedMultiplier(float multiplier) => flowSpeedMultiplier = multiplier;

    /// <summary>Turns the water jet on or off. Existing drops continue to fly.</summary>
    public virtual void SetActive(bool active) => state = active ? WaterState.Active : WaterState.Stopping;

    /// <summary>Turns the water jet off and removes all drops.</summary>
    public void StopImmediately()
    {
        state = WaterState.Stopping;
        drops.Clear();
    }

    /// <summary>Updates the water jet. Must be called once per frame.</summary>
    /// <param name="startPosition">Transform of the nozzle. The water flows along its z axis.</param>
    public void UpdateStream(Transform startPosition)
    {
        if (IsActive) EmitDrop(startPosition);
        else if (state == WaterState.Stopping && drops.Count == 0) FinishStopping();
        MoveDrops();
        // A single drop cannot be drawn as a line.
        bool isLastDropLeft = !IsActive && drops.Count == 1;
        if (isLastDropLeft) RemoveAllDrops();
        var hit = TrimAtHit();
        if (hit is { } streamHit) OnStreamHit?.Invoke(streamHit.Object.Transform);
        UpdateTexture();
        DrawLine(startPosition, hit?.Point);
        if (hit is { } rayHit) PlayHitEffects(rayHit);
    }

    protected override void OnCreated() => waterRenderer = this.Require<LineRenderer>();

    void EmitDrop(Transform nozzle)
    {
        if (!HasRoomForDrop(nozzle.Position)) return;
        var velocity = nozzle.DirectionToWorld(new(0, 0, flowSpeed * flowSpeedMultiplier));
        drops.Unshift(new() { position = nozzle.Position, velocity = velocity });
    }

    void FinishStopping()
    {
        state = WaterState.Idle;
        waterOffset = 0;
    }

    bool HasRoomForDrop(Vector3 position)
    {
        if (drops.Count == 0) return true;
        return drops.Count < MaxDrops && Vector3.Distance(drops.Last.position, position) > MinDropGap;
    }

    void MoveDrops()
    {
        for (int i = 0; i < drops.Count; i++)
        {
            ref var drop = ref drops[i];
            drop.aliveTime += Time.Delta;
            drop.position += drop.velocity * Time.Delta;
            drop.velocity.Y -= Time.Delta * gravity;
        }
    }

    void RemoveAllDrops()
    {
        drops.Clear();
        waterOffset = 0;
    }

    // Removes all drops of the water jet behind a drop that is too old or hits an object. Returns the hit, or null.
    RayHit? TrimAtHit()
    {
        for (int i = 0; i < drops.Count; i++)
        {
            if (drops[i].aliveTime > maxLifeTime) drops.PopFrom(i);
            if (i == 0) continue;
            if (Physics.LineCast(drops[i - 1].position, drops[i].position, waterCollisionMask) is not { } hit) continue;
            drops.PopFrom(i - 1);
            return hit;
        }
        return null;
    }

    void UpdateTexture()
    {
        opacity = IsActive ? 1 : MathF.Max(opacity - Time.Delta / FadeTime, 0);
        waterRenderer.Material.Properties.Set(Surface.Alpha, opacity);
        if (!IsActive) return;
        waterOffset -= flowSpeed * Time.Delta;
        waterRenderer.Material.Properties.Set(Surface.TextureOffset, waterOffset);
    }

    // Draws the water jet as a line from the nozzle through all drops to the point where it hits an object.
    void DrawLine(Transform nozzle, Vector3? hitPoint)
    {
        int count = 0;
        if (IsActive) line[count++] = nozzle.Position;
        float previousAge = 0;
        for (int i = 0; i < drops.Count; i++)
        {
            var drop = drops[i];
            if (count > 0 && IsTorn(line[count - 1], drop, drop.aliveTime - previousAge))
            {
                hitPoint = null;
                break;
            }
            line[count++] = drop.position;
            previousAge = drop.aliveTime;
        }
        if (hitPoint is { } point) line[count++] = point;
        waterRenderer.SetPoints(line.AsSpan(0, count));
    }

    // Whether there is a gap in the water jet between a drop and the previous point of the line, because the nozzle was moved quickly. The
    // line ends at the gap.
    static bool IsTorn(Vector3 previous, in Drop drop, float seconds) =>
        Vector3.Distance(previous, drop.position) > MinDropGap + 2 * seconds * drop.velocity.Length();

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
