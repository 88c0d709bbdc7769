namespace Mobbi.RescueAdventure;

/// <summary>Object pool of the water drops from a nozzle.</summary>
/// <param name="capacity">Maximum number of drops in the air at the same time.</param>
sealed class WaterDropPool(int capacity)
{
    readonly WaterDrop[] drops = new WaterDrop[capacity];

    /// <summary>Drops in the air, converted to particles. Reused in every frame.</summary>
    readonly Particle[] particles = new Particle[capacity];

    int nextIndex;

    /// <summary>All drops in the pool, including the inactive ones.</summary>
    public Span<WaterDrop> All => drops;

    /// <summary>Adds a water drop. If the maximum number is in the air, the new drop replaces the oldest drop.</summary>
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

    /// <summary>Draws the drops in the air with a particle system.</summary>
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
