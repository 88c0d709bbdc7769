namespace Toybox;

/// <summary>
/// Many small things that fly, fall and fade: little toys if it has a model, pictures that face the camera if not. The same seed flies the
/// same way, with a window or without.
/// </summary>
public sealed class ParticleSystem : FlatRenderer
{
    static uint emittedCount;

    Particle[] particles = [];
    int count;
    float time;
    float due;
    bool isStopped = true;
    bool isDone = true;
    Vector3 lastPosition;
    CosmeticRandom random;
    Bounds bounds;

    internal override bool ReceivesUpdates => true;

    protected override int Order => -1000;

    /// <summary>Plays whenever its object is switched on.</summary>
    public bool PlaysOnStart { get; set; } = true;

    public bool Loops { get; set; } = true;

    /// <summary>Begins as if it had played for a round already.</summary>
    public bool Prewarms { get; set; }

    /// <summary>Seconds of one round.</summary>
    public float Duration { get; set; } = 5;

    /// <summary>Seconds between <see cref="Play"/> and the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Particles born in a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Particles born for each unit that its object moves.</summary>
    public float RateOverDistance { get; set; }

    /// <summary>Particles that are born at once, in each round.</summary>
    public List<Burst> Bursts { get; } = [];

    /// <summary>No more than this live at the same time.</summary>
    public int MaxParticles { get; set; } = 1000;

    public EmissionShape Shape { get; set; } = EmissionShape.Cone(25, .2f);

    public FloatRange Lifetime { get; set; } = 2;

    /// <summary>Units a second at birth.</summary>
    public FloatRange Speed { get; set; } = 2;

    /// <summary>Multiplies the speed and the size of all that are still to be born.</summary>
    public float SpeedFactor { get; set; } = 1;

    public float SizeFactor { get; set; } = 1;

    /// <summary>Width in units.</summary>
    public FloatRange Size { get; set; } = .3f;

    /// <summary>Degrees at birth, and degrees a second.</summary>
    public FloatRange Turn { get; set; }

    public FloatRange Spin { get; set; }

    /// <summary>Every particle gets a mix of both.</summary>
    public (Tint From, Tint To) StartColour { get; set; } = (Tint.White, Tint.White);

    /// <summary>Or one of these, whole.</summary>
    public IReadOnlyList<Tint> StartColours { get; set; } = [];

    /// <summary>Multiplies the size from birth (0) to end (1).</summary>
    public KeyCurve? SizeOverLife { get; set; }

    public Gradient? ColourOverLife { get; set; }

    /// <summary>Pulls down, in units a second each second; below zero it lifts.</summary>
    public float Gravity { get; set; }

    /// <summary>Share of the speed that the air takes in a second.</summary>
    public float Drag { get; set; }

    /// <summary>How fast they stray from their way, each its own, in units a second.</summary>
    public float Wander { get; set; }

    /// <summary>Particles stay behind when the object moves on.</summary>
    public bool SimulatesInWorld { get; set; } = true;

    /// <summary>Each particle is one of these little toys.</summary>
    public Model? Model { get; set; }

    /// <summary>Little toys that one can see through.</summary>
    public bool IsTransparent { get; set; }

    public Texture? Texture { get; set; }

    /// <summary>Draws them longer the faster they fly: units for each unit a second.</summary>
    public float Stretch { get; set; }

    /// <summary>
    /// Little toys keep their front to the viewer and rock by so many degrees to each side. By itself they tumble any way as they turn.
    /// </summary>
    public float? RockingDegrees { get; set; }

    /// <summary>Pictures lie on the ground in place of facing the camera.</summary>
    public bool LiesFlat { get; set; }

    /// <summary>Layers whose objects particles end at; see <see cref="Hit"/>.</summary>
    public uint CollisionLayers { get; set; }

    /// <summary>Its object is destroyed when the last particle is gone.</summary>
    public bool RemovesItself { get; set; }

    /// <summary>A particle has met an object in one of the layers of <see cref="CollisionLayers"/>, and ended there.</summary>
    public event Action<SceneObject, Vector3>? Hit;

    /// <summary>Between play and the end of its last particle.</summary>
    public bool IsPlaying => !isDone;

    public bool IsEmitting => !isDone && !isStopped;

    public int Count => count;

    /// <summary>Those that live now. Writing to them moves them.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    internal float TypicalSize => Size.Lerp(.5f) * SizeFactor;

    public override Bounds Bounds => count == 0 ? new(Transform.Position, Transform.Position) : bounds;

    /// <summary>
    /// Begins anew once it is over; while it plays, it only goes on emitting. One that does not loop begins with a particle, however soon
    /// it ends.
    /// </summary>
    public void Play(bool withChildren = true)
    {
        if (withChildren) ForEachBelow(static system => system.Play(false));
        if (isDone || isStopped) (time, due, lastPosition) = (-Delay, Loops || Rate == 0 ? 0 : 1, Transform.Position);
        bool isNew = isDone;
        isStopped = false;
        isDone = false;
        if (!isNew || !Prewarms || !Loops) return;
        const float Step = 1 / 20f;
        time = 0;
        for (float left = MathF.Max(Duration, Lifetime.Max); left > 0; left -= Step) Advance(Step);
    }

    /// <summary>Nothing more is born; what flies flies on, unless it is cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        if (withChildren)
        {
            if (clear) ForEachBelow(static system => system.Stop(false, true));
            else ForEachBelow(static system => system.Stop(false));
        }
        isStopped = true;
        if (clear) Clear(false);
    }

    public void Clear(bool withChildren = true)
    {
        if (withChildren) ForEachBelow(static system => system.Clear(false));
        count = 0;
        if (isStopped) isDone = true;
    }

    /// <summary>Adds that many at once, whether it plays or not.</summary>
    public void Emit(int number)
    {
        for (int i = 0; i < number; i++) Bear(Transform.Position);
        if (number > 0) isDone = false;
    }

    public void Emit(in Particle particle)
    {
        if (count >= MaxParticles) return;
        EnsureCapacity(count + 1);
        particles[count++] = particle;
        isDone = false;
    }

    /// <summary>Replaces all particles by those of a buffer that code writes.</summary>
    public void SetParticles(ReadOnlySpan<Particle> buffer)
    {
        count = Math.Min(buffer.Length, MaxParticles);
        EnsureCapacity(count);
        buffer[..count].CopyTo(particles);
        if (count > 0) isDone = false;
        UpdateBounds();
    }

    internal static new void Reset() => emittedCount = 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        random = new(++emittedCount);
        particles = [.. particles];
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
        isStopped = true;
        isDone = true;
    }

    protected override void OnUpdate()
    {
        if (isDone || Time.Delta == 0) return;
        Advance(Time.Delta);
        if (count > 0 || !isStopped) return;
        isDone = true;
        if (RemovesItself) Object.Destroy();
    }

    void Advance(float seconds)
    {
        Move(seconds);
        if (!isStopped) EmitDue(seconds);
        UpdateBounds();
    }

    void EmitDue(float seconds)
    {
        float before = time;
        var position = Transform.Position;
        time += seconds;
        if (time >= 0)
        {
            float travelled = Vector3.Distance(position, lastPosition) / Transform.Unit * RateOverDistance;
            due += Rate * seconds + travelled;
            int number = (int)due;
            due -= number;
            // Those of one frame are spread along the way that the object has come.
            for (int i = 1; i <= number; i++) Bear(travelled > 0 ? Vector3.Lerp(lastPosition, position, i / (float)number) : position);
        }
        lastPosition = position;
        Fire(before, MathF.Min(time, Duration));
        if (time < Duration) return;
        isStopped = !Loops;
        if (!Loops) return;
        time %= Duration;
        Fire(0, time);
    }

    void Fire(float from, float to)
    {
        foreach (var burst in Bursts)
            if (burst.Delay >= from && burst.Delay < to)
                for (int i = 0; i < burst.Count; i++) Bear(Transform.Position);
    }

    void Bear(Vector3 from)
    {
        if (count >= MaxParticles) return;
        EnsureCapacity(count + 1);
        var (position, direction, isWorldly) = Shape.Next(ref random);
        float speed = random.InRange(Speed) * SpeedFactor;
        float scale = MathF.Abs(Transform.Scale.X);
        if (SimulatesInWorld && !isWorldly)
        {
            position = Vector3.TransformNormal(position, Transform.ToWorld) + from;
            direction = Transform.DirectionToWorld(direction) * scale;
        }
        else if (!SimulatesInWorld && isWorldly)
        {
            position = Transform.PointFromWorld(position);
            direction = Transform.DirectionFromWorld(direction);
        }
        float mix = random.Value();
        particles[count++] = new()
        {
            Position = position, Velocity = direction * speed, Size = random.InRange(Size) * SizeFactor * (SimulatesInWorld ? scale : 1),
            Turn = random.InRange(Turn), Spin = random.InRange(Spin), Lifetime = random.InRange(Lifetime), Seed = random.Seed(),
            Colour = StartColours.Count > 0
                ? StartColours[(int)(mix * StartColours.Count)] : Tint.Lerp(StartColour.From, StartColour.To, mix),
        };
    }

    void Move(float seconds)
    {
        // Where toys are small, they fly a smaller arc in the same time.
        float unit = SimulatesInWorld ? Transform.Unit : 1;
        var pull = new Vector3(0, -Gravity * unit * seconds, 0);
        if (!SimulatesInWorld) pull = Transform.DirectionFromWorld(pull);
        float keeps = MathF.Max(1 - Drag * seconds, 0);
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var particle = particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime) continue;
            var previous = particle.Position;
            particle.Velocity = (particle.Velocity + pull) * keeps;
            particle.Position += particle.Velocity * seconds;
            if (Wander > 0)
            {
                float beat = particle.Age * 2.1f + particle.Seed % 1024;
                particle.Position += Wander * unit * seconds
                    * new Vector3(MathF.Sin(beat), MathF.Sin(beat * .7f + 2) * .4f, MathF.Cos(beat * .9f));
            }
            particle.Turn += particle.Spin * seconds;
            if (CollisionLayers != 0 && HitsObject(previous, particle.Position)) continue;
            particles[kept++] = particle;
        }
        count = kept;
    }

    bool HitsObject(Vector3 from, Vector3 to)
    {
        if (!SimulatesInWorld)
        {
            from = Transform.PointToWorld(from);
            to = Transform.PointToWorld(to);
        }
        if (Physics.LineCast(from, to, CollisionLayers) is not { } hit) return false;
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
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        float widest = 0;
        for (int i = 0; i < count; i++)
        {
            low = Vector3.Min(low, particles[i].Position);
            high = Vector3.Max(high, particles[i].Position);
            widest = MathF.Max(widest, particles[i].Size);
        }
        bounds = new(low - new Vector3(widest), high + new Vector3(widest));
        if (!SimulatesInWorld) bounds = bounds.Transformed(Transform.ToWorld);
    }

    void EnsureCapacity(int wanted)
    {
        if (particles.Length < wanted)
            Array.Resize(ref particles, Math.Max(wanted, Math.Min(Math.Max(16, particles.Length * 2), MaxParticles)));
    }

    void ForEachBelow(Action<ParticleSystem> act)
    {
        foreach (var child in Transform.Children) Below(child, act);

        static void Below(Transform target, Action<ParticleSystem> act)
        {
            if (target.Object.Get<ParticleSystem>() is { } system) act(system);
            foreach (var child in target.Children) Below(child, act);
        }
    }

    Tint ColourOf(in Particle particle)
    {
        var colour = particle.Colour * FinalColour;
        return ColourOverLife is null ? colour : colour * Tint.FromGradient(ColourOverLife, particle.Progress);
    }

    float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Progress) ?? 1);

    /// <summary>Where a little toy is drawn; false if it is too small to be seen.</summary>
    internal bool TryGetInstance(in Particle particle, out Matrix4x4 place, out Tint colour)
    {
        float size = SizeOf(particle);
        place = default;
        colour = default;
        if (size < 1e-3f) return false;
        colour = ColourOf(particle);
        float length = size;
        Matrix4x4 turn;
        if (Stretch > 0 && particle.Velocity.LengthSquared() > .01f)
        {
            length += Stretch * particle.Velocity.Length();
            turn = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateFromQuaternion(Angle.LookRotation(particle.Velocity));
        }
        else if (RockingDegrees is { } rock)
        {
            float beat = particle.Age * 2.6f + particle.Seed % 64;
            turn = Matrix4x4.CreateFromQuaternion(Angle.Euler(0, MathF.Cos(beat * .8f) * rock, MathF.Sin(beat) * rock + particle.Turn));
        }
        else turn = Matrix4x4.CreateFromAxisAngle(new CosmeticRandom(particle.Seed).Direction(), float.DegreesToRadians(particle.Turn));
        place = Matrix4x4.CreateScale(size, length, size) * turn;
        place.Translation = particle.Position;
        if (!SimulatesInWorld) place *= Transform.ToWorld;
        return true;
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (count == 0) return;
        batch.SetTexture(this, Surface.Texture ?? Texture);
        var toWorld = Transform.ToWorld;
        float scale = SimulatesInWorld ? 1 : Transform.Scale.X;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            float size = SizeOf(particle) * scale;
            if (size < 1e-3f) continue;
            var position = SimulatesInWorld ? particle.Position : Vector3.Transform(particle.Position, toWorld);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Turn));
            var (across, along) = LiesFlat ? (Vector3.UnitX, Vector3.UnitZ) : (batch.Right, batch.Up);
            Vector3 right = (across * cos + along * sin) * size;
            Vector3 up = (along * cos - across * sin) * size;
            if (Stretch > 0 && particle.Velocity.LengthSquared() > .01f)
            {
                up = Vector3.Normalize(particle.Velocity);
                right = Vector3.Normalize(Vector3.Cross(up, batch.DirectionTo(position))) * size;
                up *= size + Stretch * particle.Velocity.Length();
            }
            batch.AddQuad(position - (right + up) / 2, right, up, ColourOf(particle), new(0, 0, 1, 1));
        }
    }
}
