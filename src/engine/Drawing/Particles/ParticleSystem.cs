namespace Toybox;

/// <summary>
/// Particle system for effects such as smoke, sparks and confetti. Its particles are 3D models if <see cref="ParticleSettings.Model"/> is
/// set, otherwise textured billboards. The simulation is deterministic for a given seed.
/// </summary>
public sealed class ParticleSystem : ParticleSettings
{
    // In the finishing state, the system no longer emits particles, but some still exist.
    enum State : byte { Idle, Emitting, Finishing }

    internal const float MinVisibleSize = 1e-3f;

    static uint createdSystemCount;

    ParticleBuffer particles = new();

    // Must be a struct. Otherwise, a copy of the particle system would share the emitter and its random numbers with the original.
    ParticleEmitter emitter;

    State state;
    Bounds bounds;

    /// <summary>
    /// Raised when a particle hits an object on one of the <see cref="ParticleSettings.CollisionLayers"/>, with the object and the position
    /// of the hit. The particle then disappears.
    /// </summary>
    public event Action<SceneObject, Vector3>? Hit;

    /// <summary>Whether the system is emitting, or still has live particles.</summary>
    public bool IsPlaying => state != State.Idle;

    public bool IsEmitting => state == State.Emitting;

    public int Count => particles.Count;

    /// <summary>All live particles. They can be modified in place.</summary>
    public Span<Particle> Particles => particles.Particles;

    public override Bounds Bounds => Count == 0 ? new(Transform.Position, Transform.Position) : bounds;

    internal override bool ReceivesUpdates => true;

    protected override int Order => -1000;

    /// <summary>
    /// Starts emitting particles. Has no effect on a system that is already emitting. A non-looping system whose
    /// <see cref="ParticleSettings.Rate"/> is not 0 emits at least one particle, regardless of its duration.
    /// </summary>
    /// <param name="withChildren">Whether to start the particle systems of all descendants as well.</param>
    public void Play(bool withChildren = true)
    {
        if (withChildren) ForEachDescendant(static system => system.Play(withChildren: false));
        var previousState = state;
        if (previousState != State.Emitting) emitter.Restart(this);
        state = State.Emitting;
        if (previousState == State.Idle && Prewarms && Loops) Prewarm();
    }

    /// <summary>Stops emitting particles. Live particles remain until the end of their lifetime.</summary>
    /// <param name="withChildren">Whether to stop the particle systems of all descendants as well.</param>
    /// <param name="clear">Whether to remove live particles immediately.</param>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        if (withChildren)
        {
            ForEachDescendant(clear
                ? static system => system.Stop(withChildren: false, clear: true)
                : static system => system.Stop(withChildren: false));
        }
        if (state == State.Emitting) state = State.Finishing;
        if (clear) Clear(withChildren: false);
    }

    /// <summary>Removes all particles.</summary>
    /// <param name="withChildren">Whether to clear the particle systems of all descendants as well.</param>
    public void Clear(bool withChildren = true)
    {
        if (withChildren) ForEachDescendant(static system => system.Clear(withChildren: false));
        particles.Truncate(0);
        if (state != State.Emitting) state = State.Idle;
    }

    /// <summary>Emits the given number of particles immediately, even if the system is not playing.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) emitter.Emit(this, Transform.Position, ref particles);
        if (count > 0) LetParticlesFinish();
    }

    /// <summary>Emits the given particle, unless <see cref="ParticleSettings.MaxParticles"/> is reached.</summary>
    public void Emit(in Particle particle)
    {
        if (Count >= MaxParticles) return;
        particles.Add(particle, MaxParticles);
        LetParticlesFinish();
    }

    /// <summary>Replaces all particles. Any beyond <see cref="ParticleSettings.MaxParticles"/> are dropped.</summary>
    public void SetParticles(ReadOnlySpan<Particle> newParticles)
    {
        particles.Set(newParticles, MaxParticles);
        if (Count > 0) LetParticlesFinish();
        UpdateBounds();
    }

    internal static new void Reset() => createdSystemCount = 0;

    internal override void Draw(SpriteBatch batch)
    {
        if (Count == 0) return;
        batch.StartDrawCall(this, Surface.Texture ?? Texture);
        var quads = new ParticleQuads(this, batch);
        foreach (ref readonly var particle in Particles) quads.Add(particle);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        createdSystemCount++;
        emitter.Seed(createdSystemCount);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnStart) Play(withChildren: false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        particles.Truncate(0);
        state = State.Idle;
    }

    protected override void OnUpdate()
    {
        if (state == State.Idle || Time.Delta == 0) return;
        Advance(Time.Delta);
        if (Count > 0 || state == State.Emitting) return;
        state = State.Idle;
        if (DestroysObject) Object.Destroy();
    }

    void Prewarm()
    {
        const float Step = 1 / 20f;
        emitter.SkipDelay();
        for (float remaining = MathF.Max(Duration, Lifetime.Max); remaining > 0; remaining -= Step) Advance(Step);
    }

    // Keeps the system moving its particles until the last one has disappeared, even if it was idle.
    void LetParticlesFinish()
    {
        if (state == State.Idle) state = State.Finishing;
    }

    void Advance(float seconds)
    {
        MoveParticles(seconds);
        if (state == State.Emitting && !emitter.Advance(this, seconds, ref particles)) state = State.Finishing;
        UpdateBounds();
    }

    void MoveParticles(float seconds)
    {
        var motion = new ParticleMotion(this, seconds);
        int keptCount = 0;
        for (int i = 0; i < Count; i++)
        {
            var particle = Particles[i];
            if (!TryMove(ref particle, motion, seconds)) continue;
            Particles[keptCount] = particle;
            keptCount++;
        }
        // A listener of the hits may have removed all particles.
        particles.Truncate(Math.Min(keptCount, Count));
    }

    // Moves a particle. Returns false if its lifetime has ended, or if it has hit an object.
    bool TryMove(ref Particle particle, in ParticleMotion motion, float seconds)
    {
        particle.Age += seconds;
        if (particle.Age >= particle.Lifetime) return false;
        var previousPosition = particle.Position;
        motion.Move(ref particle);
        if (FindCollision(previousPosition, particle.Position) is not { } hit) return true;
        RaiseHit(hit);
        return false;
    }

    // Returns the first object that a particle hits on its way, or null.
    RayHit? FindCollision(Vector3 start, Vector3 end)
    {
        if (CollisionLayers == 0) return null;
        if (!SimulatesInWorld)
        {
            start = Transform.PointToWorld(start);
            end = Transform.PointToWorld(end);
        }
        return Physics.LineCast(start, end, CollisionLayers);
    }

    void RaiseHit(RayHit hit)
    {
        try
        {
            Hit?.Invoke(hit.Object, hit.Point);
            var components = hit.Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is IParticleHit listener) listener.OnParticleHit(this);
        }
        catch (Exception error) { Log.Exception(error, this); }
    }

    void UpdateBounds()
    {
        if (Count == 0) return;
        bounds = particles.MeasureBounds();
        if (!SimulatesInWorld) bounds = bounds.Transformed(Transform.LocalToWorld);
    }

    void ForEachDescendant(Action<ParticleSystem> action)
    {
        foreach (var child in Transform.Children) ForEachIn(child, action);

        static void ForEachIn(Transform transform, Action<ParticleSystem> action)
        {
            if (transform.Object.Get<ParticleSystem>() is { } system) action(system);
            foreach (var child in transform.Children) ForEachIn(child, action);
        }
    }
}
