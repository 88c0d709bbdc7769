namespace Mobbi.Paths;

/// <summary>Lets the particles of the system beside it flow along the path beside it.</summary>
public class WayPathParticleSystem : Component
{
    /// <summary>Particles in a second, one in a frame at most.</summary>
    public float emissionRate = 25;

    /// <summary>How far from the path they fly.</summary>
    public float pathWidth;

    WayPathParticle[] wayPathParticles = [];
    Particle[] particles = [];
    float emission;
    WayPath path = null!;
    ParticleSystem partSystem = null!;

    public sealed class WayPathParticle
    {
        public Particle Particle;

        bool hasSpawned;

        /// <summary>How far from the path it is, as a share of the width, and the degrees around it.</summary>
        public float Distance { get; set; }

        /// <inheritdoc cref="Distance"/>
        public float Rotation { get; set; }

        internal bool IsAlive => Particle.Age < Particle.Lifetime;

        /// <summary>In a system that does not loop, each does so once.</summary>
        public void Spawn(ParticleSystem particleParent)
        {
            if (!CanSpawn(particleParent)) return;
            hasSpawned = true;
            Distance = Chance.Value;
            Rotation = Chance.Value * 360;
            Particle = new()
            {
                Lifetime = particleParent.Lifetime.From, Size = particleParent.Size.From, Turn = particleParent.Turn.From,
                Colour = particleParent.StartColour.From, Seed = (uint)Rotation + 1,
            };
        }

        internal bool CanSpawn(ParticleSystem particleParent) => !hasSpawned || particleParent.Loops;

        public void SetNew()
        {
            hasSpawned = false;
            Particle.Age = Particle.Lifetime = 0;
        }
    }

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        foreach (var particle in wayPathParticles) particle.SetNew();
        IsPlaying = true;
        emission = 1 / emissionRate;
    }

    /// <param name="clear">Takes those away, too, that are on their way.</param>
    public void Stop(bool clear = false)
    {
        IsPlaying = false;
        partSystem.Stop(clear: clear);
    }

    protected override void OnEnabled()
    {
        path = this.Require<WayPath>();
        partSystem = this.Require<ParticleSystem>();
        partSystem.Rate = partSystem.RateOverDistance = 0;
        partSystem.Bursts.Clear();
        particles = new Particle[partSystem.MaxParticles];
        wayPathParticles = new WayPathParticle[particles.Length];
        for (int i = 0; i < particles.Length; i++) wayPathParticles[i] = new();
        if (partSystem.Prewarms) Spread();
        emission = 1 / emissionRate;
        IsPlaying = partSystem.PlaysOnStart;
    }

    protected override void OnLateUpdate()
    {
        if (!IsPlaying) return;
        if (emission <= 0)
        {
            emission += 1 / emissionRate;
            SpawnSingleParticle();
        }
        emission -= Time.Delta;
        int count = 0;
        foreach (var particle in wayPathParticles)
        {
            if (!particle.IsAlive) continue;
            particle.Particle.Age += Time.Delta;
            if (!particle.IsAlive) continue;
            Place(particle);
            particles[count++] = particle.Particle;
        }
        partSystem.SetParticles(particles.AsSpan(0, count));
    }

    // As if it had played for a while.
    void Spread()
    {
        int count = Math.Min((int)(emissionRate * partSystem.Lifetime.From), particles.Length);
        for (int i = 0; i < count; i++)
        {
            wayPathParticles[i].Spawn(partSystem);
            wayPathParticles[i].Particle.Age = wayPathParticles[i].Particle.Lifetime * (1 - i / (float)count);
        }
    }

    void SpawnSingleParticle()
    {
        foreach (var particle in wayPathParticles)
        {
            if (particle.IsAlive || !particle.CanSpawn(partSystem)) continue;
            particle.Spawn(partSystem);
            return;
        }
    }

    void Place(WayPathParticle particle)
    {
        float t = particle.Particle.Share;
        var way = path.GetDirection(t);
        var side = new Vector3(way.Z, way.Y, -way.X).Normalized();
        particle.Particle.Position = path.GetPoint(t) + pathWidth * particle.Distance * RotateVector(side, way, particle.Rotation);
        particle.Particle.Velocity = way;
    }

    static Vector3 RotateVector(Vector3 vector, Vector3 axis, float degrees) =>
        Vector3.Transform(vector, Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees)));
}
