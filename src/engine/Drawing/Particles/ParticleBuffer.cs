namespace Toybox;

/// <summary>Existing particles of a system, in an array that grows when needed.</summary>
struct ParticleBuffer
{
    const int MinCapacity = 16;

    Particle[] particles = [];

    public ParticleBuffer() { }

    /// <summary>Number of existing particles.</summary>
    public int Count { get; private set; }

    /// <summary>All existing particles. They can be modified in place.</summary>
    public readonly Span<Particle> Particles => particles.AsSpan(0, Count);

    /// <summary>Adds a particle, unless the maximum number already exists.</summary>
    public void Add(in Particle particle, int maxCount)
    {
        if (Count >= maxCount) return;
        EnsureCapacity(Count + 1, maxCount);
        particles[Count] = particle;
        Count++;
    }

    /// <summary>Replaces all particles. Those above the maximum number are left out.</summary>
    public void Set(ReadOnlySpan<Particle> newParticles, int maxCount)
    {
        Count = Math.Min(newParticles.Length, maxCount);
        EnsureCapacity(Count, maxCount);
        newParticles[..Count].CopyTo(particles);
    }

    /// <summary>Removes all particles from an index on.</summary>
    public void Truncate(int count) => Count = count;

    /// <summary>Returns the bounds of all particles, in the space in which they are simulated.</summary>
    public readonly Bounds MeasureBounds()
    {
        var centres = Bounds.Empty;
        float maxSize = 0;
        foreach (ref readonly var particle in Particles)
        {
            centres = centres.Including(particle.Position);
            maxSize = MathF.Max(maxSize, particle.Size);
        }
        return centres.ExpandedBy(maxSize);
    }

    void EnsureCapacity(int capacity, int maxCount)
    {
        if (particles.Length >= capacity) return;
        int doubled = Math.Min(Math.Max(MinCapacity, particles.Length * 2), maxCount);
        Array.Resize(ref particles, Math.Max(capacity, doubled));
    }
}
