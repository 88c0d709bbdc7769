using System.Runtime.InteropServices;

namespace Mobbi;

/// <summary>
/// Water stream from a nozzle, such as a hose. It ends where it hits an object, and raises an event. Call <see cref="UpdateStream"/> once
/// per frame.
/// </summary>
public class WaterStream : Component
{
    // Duration of the stream's fade-out after the water has been turned off, in seconds, so that the rest of the stream does not hang in
    // the air.
    const float FadeTime = .25f;

    /// <summary>
    /// Initial speed of the water in units per second, before <see cref="flowSpeedMultiplier"/>. Also the scrolling speed of the texture.
    /// </summary>
    public float flowSpeed = 2;

    public float flowSpeedMultiplier = 3;

    /// <summary>Gravity on the water, in units per second squared. Positive values point down.</summary>
    public float gravity = 9.81f;

    /// <summary>Lifetime of the water drops, in seconds. Limits the length of the stream.</summary>
    public float maxLifeTime = .75f;

    /// <summary>Emission rate of the splash particles where the stream hits an object, in particles per second.</summary>
    public float splashParticleEmission = 10;

    /// <summary>Layer mask of the objects that the stream can hit.</summary>
    public uint waterCollisionMask = uint.MaxValue;

    public ParticleSystem[] hitParticleSystems = [];

    readonly List<Vector3> line = new(WaterDrops.MaxLinePoints);
    readonly WaterDrops drops = new();
    LineRenderer waterRenderer = null!;
    float waterOffset;
    float opacity;
    WaterState state;

    /// <summary>Raised every frame while the stream hits an object. The argument is the object's transform.</summary>
    public event Action<Transform>? OnStreamHit;

    public enum WaterState { Idle, Active, Stopping }

    public bool IsActive => state == WaterState.Active;

    /// <summary>Position and velocity of the drop nearest to the nozzle, or null if there is no water.</summary>
    protected (Vector3 Position, Vector3 Velocity)? NewestDrop => drops.Newest;

    protected override void OnCreated() => waterRenderer = this.Require<LineRenderer>();

    public void SetFlowSpeedMultiplier(float multiplier) => flowSpeedMultiplier = multiplier;

    /// <summary>Turns the water on or off. Existing drops keep flying.</summary>
    public virtual void SetActive(bool active) => state = active ? WaterState.Active : WaterState.Stopping;

    /// <summary>Simulates and draws the stream, and detects what it hits. Call this once per frame.</summary>
    /// <param name="nozzle">Transform of the nozzle. The water flows along its z axis.</param>
    public void UpdateStream(Transform nozzle)
    {
        MoveDrops(nozzle);
        var hit = drops.CutOffAtHit(waterCollisionMask);
        if (hit is { } rayHit) HandleHit(rayHit);
        UpdateTexture();
        DrawLine(nozzle, hit?.Point);
    }

    void MoveDrops(Transform nozzle)
    {
        if (IsActive) drops.Emit(nozzle.Position, GetInitialVelocity(nozzle));
        drops.Move(gravity);
        // A single drop cannot be drawn as a line.
        if (!IsActive && drops.Count <= 1) Reset();
        drops.RemoveOldDrops(maxLifeTime);
    }

    Vector3 GetInitialVelocity(Transform nozzle) => nozzle.DirectionToWorld(new(0, 0, flowSpeed * flowSpeedMultiplier));

    // Resets the stream, so that the water can be turned on again.
    void Reset()
    {
        state = WaterState.Idle;
        drops.Clear();
        waterOffset = 0;
    }

    void HandleHit(in RayHit hit)
    {
        OnStreamHit?.Invoke(hit.Object.Transform);
        PlayHitEffects(hit);
    }

    void PlayHitEffects(in RayHit hit)
    {
        var rotation = Angle.LookRotation(hit.Normal);
        int particleCount = Math.Max((int)(splashParticleEmission * Time.Delta), 1);
        foreach (var system in hitParticleSystems)
        {
            system.Transform.SetPose(hit.Point, rotation);
            system.Emit(particleCount);
        }
    }

    void UpdateTexture()
    {
        opacity = IsActive ? 1 : MathF.Max(opacity - Time.Delta / FadeTime, 0);
        waterRenderer.Material.Properties.Set(Surface.Alpha, opacity);
        if (!IsActive) return;
        waterOffset -= flowSpeed * Time.Delta;
        waterRenderer.Material.Properties.Set(Surface.TextureOffset, waterOffset);
    }

    void DrawLine(Transform nozzle, Vector3? hitPoint)
    {
        drops.FillLine(line, IsActive ? nozzle.Position : null, hitPoint);
        waterRenderer.SetPoints(CollectionsMarshal.AsSpan(line));
    }

    /// <summary>Turns the water off and removes all drops immediately.</summary>
    public void StopImmediately()
    {
        state = WaterState.Stopping;
        drops.Clear();
    }
}
