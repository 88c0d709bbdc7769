namespace Toybox;

/// <summary>
/// Particle system. The particles are 3D models if <see cref="Model"/> is set, otherwise textures that face the camera. The same seed gives
/// the same particles, with or without a window.
/// </summary>
public sealed class ParticleSystem : FlatRenderer
{
    // In the finishing state, the system no longer emits particles, but some still exist.
    enum State : byte { Idle, Emitting, Finishing }

    const float MinVisibleSize = 1e-3f;
    const float MinStretchSpeedSquared = .01f;

    static uint createdSystemCount;

    Particle[] particles = [];
    int count;

    // Time since the start of the current cycle, in seconds. Negative during the delay.
    float cycleTime;

    // Number of particles that are due for emission, including a fraction from the last frame.
    float dueCount;

    State state;
    Vector3 lastPosition;
    CosmeticRandom random;
    Bounds bounds;

    internal override bool ReceivesUpdates => true;

    protected override int Order => -1000;

    /// <summary>Whether the system starts playing when it is enabled.</summary>
    public bool PlaysOnStart { get; set; } = true;

    public bool Loops { get; set; } = true;

    /// <summary>Whether a looping system starts in the state that it has after one full cycle.</summary>
    public bool Prewarms { get; set; }

    /// <summary>Length of one emission cycle, in seconds.</summary>
    public float Duration { get; set; } = 5;

    /// <summary>Delay between <see cref="Play"/> and the first particle, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Emission rate, in particles per second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Emission rate for a moving object, in particles per unit of distance.</summary>
    public float RateOverDistance { get; set; }

    /// <summary>Bursts of particles at certain times of each cycle.</summary>
    public List<Burst> Bursts { get; } = [];

    /// <summary>Maximum number of particles that exist at the same time. While it is reached, no particles are emitted.</summary>
    public int MaxParticles { get; set; } = 1000;

    public EmissionShape Shape { get; set; } = EmissionShape.Cone(angle: 25, radius: .2f);

    /// <summary>Lifetime of each particle, in seconds.</summary>
    public FloatRange Lifetime { get; set; } = 2;

    /// <summary>Initial speed of each particle, in units per second.</summary>
    public FloatRange Speed { get; set; } = 2;

    /// <summary>Multiplier for the initial speed of the particles.</summary>
    public float SpeedFactor { get; set; } = 1;

    /// <summary>Multiplier for the size of new particles.</summary>
    public float SizeFactor { get; set; } = 1;

    /// <summary>Initial width of each particle, in units.</summary>
    public FloatRange Size { get; set; } = .3f;

    /// <summary>Initial rotation of each particle, in degrees.</summary>
    public FloatRange StartRotation { get; set; }

    /// <summary>Rotation speed of each particle, in degrees per second.</summary>
    public FloatRange RotationSpeed { get; set; }

    /// <summary>
    /// Range of start colours: each particle gets a random mix of the two colours. Ignored if <see cref="StartColourChoices"/> is not
    /// empty.
    /// </summary>
    public (RgbaColour From, RgbaColour To) StartColourRange { get; set; } = (RgbaColour.White, RgbaColour.White);

    /// <summary>
    /// Start colours, one of which is chosen at random for each particle. If empty, <see cref="StartColourRange"/> is used.
    /// </summary>
    public IReadOnlyList<RgbaColour> StartColourChoices { get; set; } = [];

    /// <summary>Multiplier for the size of a particle over its lifetime, where 0 is its emission and 1 its end.</summary>
    public KeyframeCurve? SizeOverLife { get; set; }

    /// <summary>Colour by which a particle is multiplied over its lifetime, where 0 is its emission and 1 its end.</summary>
    public Gradient? ColourOverLife { get; set; }

    /// <summary>Downward acceleration, in units per second squared. Negative values make the particles rise.</summary>
    public float Gravity { get; set; }

    /// <summary>Drag: the fraction of the velocity that is lost per second.</summary>
    public float Drag { get; set; }

    /// <summary>Strength of the turbulence: speed of random movements away from the path of a particle, in units per second.</summary>
    public float Wander { get; set; }

    /// <summary>Whether particles are simulated in world space, so that they stay in place when the object moves.</summary>
    public bool SimulatesInWorld { get; set; } = true;

    /// <summary>Model of the particles, or null for textures.</summary>
    public Model? Model { get; set; }

    /// <summary>Whether particles with a model are transparent.</summary>
    public bool IsTransparent { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>Stretch of particles along their velocity: additional length in units for a speed of 1 unit per second.</summary>
    public float Stretch { get; set; }

    /// <summary>
    /// Angle by which models rock from side to side while they face the camera, in degrees. If null, they tumble about a random axis.
    /// </summary>
    public float? RockingDegrees { get; set; }

    /// <summary>Whether textures lie flat on the ground instead of facing the camera.</summary>
    public bool LiesFlat { get; set; }

    /// <summary>Bit mask of the layers whose objects stop particles; see <see cref="Hit"/>.</summary>
    public uint CollisionLayers { get; set; }

    /// <summary>Whether the object is destroyed after the last particle has disappeared.</summary>
    public bool DestroysObject { get; set; }

    /// <summary>
    /// Raised when a particle hits an object on one of the <see cref="CollisionLayers"/>, with that object and the position. The particle
    /// then disappears.
    /// </summary>
    public event Action<SceneObject, Vector3>? Hit;

    /// <summary>Whether the system is emitting particles, or any particles still exist.</summary>
    public bool IsPlaying => state != State.Idle;

    public bool IsEmitting => state == State.Emitting;

    public int Count => count;

    /// <summary>All existing particles. They can be modified in place.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Average width of new particles, in units.</summary>
    internal float TypicalSize => Size.Lerp(.5f) * SizeFactor;

    public override Bounds Bounds => count == 0 ? new(Transform.Position, Transform.Position) : bounds;

    /// <summary>
    /// Starts emitting particles. Has no effect while the system is already emitting. A system that does not loop emits at least one
    /// particle, regardless of its duration.
    /// </summary>
    /// <param name="withChildren">Whether to start the particle systems of all descendants as well.</param>
    public void Play(bool withChildren = true)
    {
        if (withChildren) ForEachDescendant(static system => system.Play(withChildren: false));
        var previousState = state;
        if (previousState != State.Emitting)
        {
            cycleTime = -Delay;
            float initialDueCount = Loops || Rate == 0 ? 0 : 1;
            dueCount = initialDueCount;
            lastPosition = Transform.Position;
        }
        state = State.Emitting;
        if (previousState == State.Idle && Prewarms && Loops) Prewarm();
    }

    void Prewarm()
    {
        const float Step = 1 / 20f;
        cycleTime = 0;
        for (float remaining = MathF.Max(Duration, Lifetime.Max); remaining > 0; remaining -= Step) Advance(Step);
    }

    /// <summary>Stops emitting particles. Existing particles remain until the end of their lifetime.</summary>
    /// <param name="withChildren">Whether to stop the particle systems of all descendants as well.</param>
    /// <param name="clear">Whether to remove existing particles immediately.</param>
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
        count = 0;
        if (state != State.Emitting) state = State.Idle;
    }

    /// <summary>Emits a number of particles immediately, even if the system is not playing.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count; i++) EmitAt(Transform.Position);
        if (count > 0) LetParticlesFinish();
    }

    /// <summary>Emits a particle with the given values.</summary>
    public void Emit(in Particle particle)
    {
        if (count >= MaxParticles) return;
        EnsureCapacity(count + 1);
        particles[count] = particle;
        count++;
        LetParticlesFinish();
    }

    /// <summary>Replaces all particles.</summary>
    public void SetParticles(ReadOnlySpan<Particle> newParticles)
    {
        count = Math.Min(newParticles.Length, MaxParticles);
        EnsureCapacity(count);
        newParticles[..count].CopyTo(particles);
        if (count > 0) LetParticlesFinish();
        UpdateBounds();
    }

    internal static new void Reset() => createdSystemCount = 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        createdSystemCount++;
        random = new(createdSystemCount);
        StopSharingParticlesWithTemplate();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnStart) Play(withChildren: false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        count = 0;
        state = State.Idle;
    }

    protected override void OnUpdate()
    {
        if (state == State.Idle || Time.Delta == 0) return;
        Advance(Time.Delta);
        if (count > 0 || state == State.Emitting) return;
        state = State.Idle;
        if (DestroysObject) Object.Destroy();
    }

    // A copy of an object initially has the same array as the original.
    void StopSharingParticlesWithTemplate() => particles = [.. particles];

    // Keeps the system moving its particles until the last one has disappeared, even if it was idle.
    void LetParticlesFinish()
    {
        if (state == State.Idle) state = State.Finishing;
    }

    void Advance(float seconds)
    {
        Move(seconds);
        if (state == State.Emitting) EmitDue(seconds);
        UpdateBounds();
    }

    void EmitDue(float seconds)
    {
        float previousTime = cycleTime;
        var position = Transform.Position;
        cycleTime += seconds;
        if (cycleTime >= 0) EmitContinuously(position, seconds);
        lastPosition = position;
        EmitBursts(previousTime, MathF.Min(cycleTime, Duration));
        if (cycleTime < Duration) return;
        if (!Loops)
        {
            state = State.Finishing;
            return;
        }
        cycleTime %= Duration;
        EmitBursts(0, cycleTime);
    }

    void EmitContinuously(Vector3 position, float seconds)
    {
        float dueForDistance = Vector3.Distance(position, lastPosition) / Transform.UnitScale * RateOverDistance;
        dueCount += Rate * seconds + dueForDistance;
        int number = (int)dueCount;
        dueCount -= number;
        // While the object moves, new particles are distributed along its path since the last frame.
        for (int i = 1; i <= number; i++)
            EmitAt(dueForDistance > 0 ? Vector3.Lerp(lastPosition, position, i / (float)number) : position);
    }

    void EmitBursts(float startTime, float endTime)
    {
        foreach (var burst in Bursts)
        {
            if (burst.Delay < startTime || burst.Delay >= endTime) continue;
            for (int i = 0; i < burst.Count; i++) EmitAt(Transform.Position);
        }
    }

    void EmitAt(Vector3 origin)
    {
        if (count >= MaxParticles) return;
        EnsureCapacity(count + 1);
        var (position, direction, isInWorld) = Shape.PickPoint(ref random);
        float speed = random.NextInRange(Speed) * SpeedFactor;
        float scale = MathF.Abs(Transform.Scale.X);
        if (SimulatesInWorld && !isInWorld)
        {
            position = Vector3.TransformNormal(position, Transform.LocalToWorld) + origin;
            direction = Transform.DirectionToWorld(direction) * scale;
        }
        else if (!SimulatesInWorld && isInWorld)
        {
            position = Transform.PointFromWorld(position);
            direction = Transform.DirectionFromWorld(direction);
        }
        float colourChoice = random.NextFloat();
        // Changing the order of these random numbers would change the look of all effects.
        particles[count] = new()
        {
            Position = position,
            Velocity = direction * speed,
            Size = random.NextInRange(Size) * SizeFactor * (SimulatesInWorld ? scale : 1),
            Rotation = random.NextInRange(StartRotation),
            RotationSpeed = random.NextInRange(RotationSpeed),
            Lifetime = random.NextInRange(Lifetime),
            Seed = random.NextSeed(),
            Colour = StartColourChoices.Count > 0
                ? StartColourChoices[(int)(colourChoice * StartColourChoices.Count)]
                : RgbaColour.Lerp(StartColourRange.From, StartColourRange.To, colourChoice),
        };
        count++;
    }

    void Move(float seconds)
    {
        // In a scene with smaller toys, gravity is reduced as well, so that the particles take the same time for a smaller arc.
        float unit = SimulatesInWorld ? Transform.UnitScale : 1;
        var velocityChange = new Vector3(0, -Gravity * unit * seconds, 0);
        if (!SimulatesInWorld) velocityChange = Transform.DirectionFromWorld(velocityChange);
        float dragFactor = MathF.Max(1 - Drag * seconds, 0);
        int keptCount = 0;
        for (int i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime) continue;
            var previousPosition = particle.Position;
            particle.Velocity = (particle.Velocity + velocityChange) * dragFactor;
            particle.Position += particle.Velocity * seconds;
            if (Wander > 0) particle.Position += Wander * unit * seconds * WanderDirectionOf(particle);
            particle.Rotation += particle.RotationSpeed * seconds;
            if (CollisionLayers != 0 && HandleCollision(previousPosition, particle.Position)) continue;
            particles[keptCount] = particle;
            keptCount++;
        }
        count = keptCount;
    }

    static Vector3 WanderDirectionOf(in Particle particle)
    {
        float phase = particle.Age * 2.1f + particle.Seed % 1024;
        return new(MathF.Sin(phase), MathF.Sin(phase * .7f + 2) * .4f, MathF.Cos(phase * .9f));
    }

    // Checks whether a particle hits an object on its way, and if so calls the listeners.
    bool HandleCollision(Vector3 start, Vector3 end)
    {
        if (!SimulatesInWorld)
        {
            start = Transform.PointToWorld(start);
            end = Transform.PointToWorld(end);
        }
        if (Physics.LineCast(start, end, CollisionLayers) is not { } hit) return false;
        try
        {
            Hit?.Invoke(hit.Object, hit.Point);
            var components = hit.Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is IParticleHit listener) listener.OnParticleHit(this);
        }
        catch (Exception error) { Log.Exception(error, this); }
        return true;
    }

    void UpdateBounds()
    {
        if (count == 0) return;
        var centres = Bounds.Empty;
        float maxSize = 0;
        for (int i = 0; i < count; i++)
        {
            centres = centres.Including(particles[i].Position);
            maxSize = MathF.Max(maxSize, particles[i].Size);
        }
        bounds = centres.ExpandedBy(maxSize);
        if (!SimulatesInWorld) bounds = bounds.Transformed(Transform.LocalToWorld);
    }

    void EnsureCapacity(int capacity)
    {
        if (particles.Length >= capacity) return;
        int doubled = Math.Min(Math.Max(16, particles.Length * 2), MaxParticles);
        Array.Resize(ref particles, Math.Max(capacity, doubled));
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

    RgbaColour ColourOf(in Particle particle)
    {
        var colour = particle.Colour * FinalColour;
        return ColourOverLife is null ? colour : colour * RgbaColour.FromGradient(ColourOverLife, particle.Progress);
    }

    float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Progress) ?? 1);

    bool IsStretched(in Particle particle) => Stretch > 0 && particle.Velocity.LengthSquared() > MinStretchSpeedSquared;

    /// <summary>Returns the transform and colour of a particle with a model, or false if it is too small to be visible.</summary>
    internal bool TryGetInstance(in Particle particle, out Matrix4x4 toWorld, out RgbaColour colour)
    {
        float size = SizeOf(particle);
        toWorld = default;
        colour = default;
        if (size < MinVisibleSize) return false;
        colour = ColourOf(particle);
        bool isStretched = IsStretched(particle);
        float length = isStretched ? size + Stretch * particle.Velocity.Length() : size;
        toWorld = Matrix4x4.CreateScale(size, length, size) * (isStretched ? RotationAlong(particle.Velocity) : RotationOf(particle));
        toWorld.Translation = particle.Position;
        if (!SimulatesInWorld) toWorld *= Transform.LocalToWorld;
        return true;
    }

    static Matrix4x4 RotationAlong(Vector3 velocity) =>
        Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateFromQuaternion(Angle.LookRotation(velocity));

    Matrix4x4 RotationOf(in Particle particle)
    {
        if (RockingDegrees is { } angle)
        {
            float phase = particle.Age * 2.6f + particle.Seed % 64;
            var rocking = Angle.Euler(0, MathF.Cos(phase * .8f) * angle, MathF.Sin(phase) * angle + particle.Rotation);
            return Matrix4x4.CreateFromQuaternion(rocking);
        }
        var tumblingAxis = new CosmeticRandom(particle.Seed).NextDirection();
        return Matrix4x4.CreateFromAxisAngle(tumblingAxis, float.DegreesToRadians(particle.Rotation));
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (count == 0) return;
        batch.StartDrawCall(this, Surface.Texture ?? Texture);
        var toWorld = Transform.LocalToWorld;
        float scale = SimulatesInWorld ? 1 : Transform.Scale.X;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            float size = SizeOf(particle) * scale;
            if (size < MinVisibleSize) continue;
            var position = SimulatesInWorld ? particle.Position : Vector3.Transform(particle.Position, toWorld);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Rotation));
            var (across, along) = LiesFlat ? (Vector3.UnitX, Vector3.UnitZ) : (batch.Camera.Right, batch.Camera.Up);
            Vector3 right = (across * cos + along * sin) * size;
            Vector3 up = (along * cos - across * sin) * size;
            if (IsStretched(particle))
            {
                up = Vector3.Normalize(particle.Velocity);
                right = Vector3.Normalize(Vector3.Cross(up, batch.Camera.DirectionTo(position))) * size;
                up *= size + Stretch * particle.Velocity.Length();
            }
            batch.AddQuad(position - (right + up) / 2, right, up, ColourOf(particle), TextureArea.Whole);
        }
    }
}
