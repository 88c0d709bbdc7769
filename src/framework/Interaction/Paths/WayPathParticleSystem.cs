namespace Mobbi.Paths;

/// <summary>
/// Particle effect that flows along a path. Requires a <see cref="ParticleSystem"/> and a <see cref="WayPath"/> on the same object.
/// </summary>
public class WayPathParticleSystem : Component
{
    /// <summary>Number of particles emitted per second. At most one particle is emitted per frame.</summary>
    public float emissionRate = 25;

    /// <summary>Maximum distance of the particles from the path, in world units.</summary>
    public float pathWidth;

    WayPathParticle[] wayPathParticles = [];
    Particle[] particles = [];

    // Remaining time before the next particle is emitted on the path, in seconds.
    float timeToNextParticle;
    WayPath path = null!;
    ParticleSystem partSystem = null!;

    public bool IsPlaying { get; private set; }

    float SpawnInterval => 1 / emissionRate;

    public void Play()
    {
        foreach (var pathParticle in wayPathParticles) pathParticle.SetNew();
        IsPlaying = true;
        timeToNextParticle = SpawnInterval;
    }

    /// <summary>Stops emitting particles along the path.</summary>
    /// <param name="clear">Whether to also remove the existing particles.</param>
    public void Stop(bool clear = false)
    {
        IsPlaying = false;
        partSystem.Stop(clear: clear);
    }

    protected override void OnEnabled()
    {
        path = this.Require<WayPath>();
        partSystem = this.Require<ParticleSystem>();
        DisableOwnEmission();
        CreateParticles(partSystem.MaxParticles);
        if (partSystem.Prewarms) Prewarm();
        timeToNextParticle = SpawnInterval;
        IsPlaying = partSystem.PlaysOnStart;
    }

    void DisableOwnEmission()
    {
        partSystem.RateOverDistance = 0;
        partSystem.Rate = 0;
        partSystem.Bursts.Clear();
    }

    void CreateParticles(int count)
    {
        particles = new Particle[count];
        wayPathParticles = new WayPathParticle[count];
        for (int i = 0; i < count; i++) wayPathParticles[i] = new();
    }

    // Prewarms the effect: fills the path with particles, as if the particle system had already been playing.
    void Prewarm()
    {
        int count = Math.Min((int)(emissionRate * partSystem.Lifetime.Min), particles.Length);
        for (int i = 0; i < count; i++)
        {
            var pathParticle = wayPathParticles[i];
            pathParticle.Spawn(partSystem);
            pathParticle.Particle.Age = pathParticle.Particle.Lifetime * (1 - i / (float)count);
        }
    }

    protected override void OnLateUpdate()
    {
        if (!IsPlaying) return;
        if (timeToNextParticle <= 0)
        {
            timeToNextParticle += SpawnInterval;
            SpawnSingleParticle();
        }
        timeToNextParticle -= Time.Delta;
        AgeParticles();
        MoveParticles();
    }

    void SpawnSingleParticle() => FindUnusedParticle()?.Spawn(partSystem);

    WayPathParticle? FindUnusedParticle()
    {
        foreach (var pathParticle in wayPathParticles)
            if (!pathParticle.IsAlive && pathParticle.CanSpawn(partSystem)) return pathParticle;
        return null;
    }

    void AgeParticles()
    {
        foreach (var pathParticle in wayPathParticles)
            if (pathParticle.IsAlive) pathParticle.Particle.Age += Time.Delta;
    }

    void MoveParticles()
    {
        int count = 0;
        foreach (var pathParticle in wayPathParticles)
        {
            if (!pathParticle.IsAlive) continue;
            MoveAlongPath(pathParticle);
            particles[count] = pathParticle.Particle;
            count++;
        }
        partSystem.SetParticles(particles.AsSpan(0, count));
    }

    void MoveAlongPath(WayPathParticle pathParticle)
    {
        float t = pathParticle.Particle.Progress;
        var direction = path.GetDirection(t);
        var side = new Vector3(direction.Z, direction.Y, -direction.X).Normalized();
        var offset = pathWidth * pathParticle.Distance * RotateVector(side, direction, pathParticle.Rotation);
        pathParticle.Particle.Position = path.GetPoint(t) + offset;
        pathParticle.Particle.Velocity = direction;
    }

    static Vector3 RotateVector(Vector3 vector, Vector3 axis, float degrees) =>
        Vector3.Transform(vector, Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees)));

    public sealed class WayPathParticle
    {
        const float FullTurn = 360;

        public Particle Particle;

        bool hasSpawned;

        /// <summary>Distance of the particle from the path, as a fraction of <see cref="pathWidth"/>.</summary>
        public float Distance { get; set; }

        /// <summary>Angle of the particle around the path, in degrees.</summary>
        public float Rotation { get; set; }

        internal bool IsAlive => Particle.Age < Particle.Lifetime;

        /// <summary>Emits the particle at the start of the path. Without looping, each particle is emitted only once.</summary>
        public void Spawn(ParticleSystem emitter)
        {
            if (!CanSpawn(emitter)) return;
            hasSpawned = true;
            Distance = GameRandom.NextValue;
            Rotation = GameRandom.NextValue * FullTurn;
            Particle = new()
            {
                Lifetime = emitter.Lifetime.Min,
                Size = emitter.Size.Min,
                Rotation = emitter.StartRotation.Min,
                Colour = emitter.StartColourRange.From,
                Seed = (uint)Rotation + 1,
            };
        }

        internal bool CanSpawn(ParticleSystem emitter) => !hasSpawned || emitter.Loops;

        public void SetNew()
        {
            hasSpawned = false;
            Particle.Age = 0;
            Particle.Lifetime = 0;
        }
    }
}
