namespace Mobbi.RescueAdventure;

/// <summary>Object pool for the water drops of a nozzle.</summary>
/// <param name="capacity">Maximum number of drops in mid-air at the same time.</param>
sealed class WaterDropPool(int capacity)
{
    readonly WaterDrop[] drops = new WaterDrop[capacity];

    /// <summary>Buffer for converting the active drops to particles. Reused every frame.</summary>
    readonly Particle[] particles = new Particle[capacity];

    int nextIndex;

    /// <summary>All drops in the pool, including inactive ones.</summary>
    public Span<WaterDrop> All => drops;

    /// <summary>Adds a water drop. Replaces the oldest drop if the pool is full.</summary>
    public void Add(Vector3 position, Vector3 velocity, float scale)
    {
        drops[nextIndex] = new()
        {
            IsActive = true,
            Position = position,
            PrevPosition = position,
            Velocity = velocity,
            Scale = scale,
        };
        nextIndex = (nextIndex + 1) % drops.Length;
    }

    /// <summary>Renders the active drops with a particle system.</summary>
    public void Draw(ParticleSystem system)
    {
        int count = 0;
        foreach (ref var drop in All)
        {
            if (!drop.IsActive) continue;
            particles[count] = new()
            {
                Position = drop.Position,
                Velocity = drop.Velocity,
                Size = drop.Scale * system.Size.Max,
                Lifetime = 1,
                Colour = system.StartColourRange.From,
            };
            count++;
        }
        if (count > 0 || system.Count > 0) system.SetParticles(particles.AsSpan(0, count));
    }
}
