namespace Toybox;

/// <summary>Growable array of the live particles in a particle system.</summary>
struct ParticleBuffer
{
    const int MinCapacity = 16;

    Particle[] particles = [];

    public ParticleBuffer() { }

    /// <summary>Number of live particles.</summary>
    public int Count { get; private set; }

    /// <summary>All live particles. They can be modified in place.</summary>
    public readonly Span<Particle> Particles => particles.AsSpan(0, Count);

    /// <summary>Adds a particle, unless the maximum number of particles is reached.</summary>
    public void Add(in Particle particle, int maxCount)
    {
        if (Count >= maxCount) return;
        EnsureCapacity(Count + 1, maxCount);
        particles[Count] = particle;
        Count++;
    }

    /// <summary>Replaces all particles. Any particles beyond the maximum number are dropped.</summary>
    public void Set(ReadOnlySpan<Particle> newParticles, int maxCount)
    {
        Count = Math.Min(newParticles.Length, maxCount);
        EnsureCapacity(Count, maxCount);
        newParticles[..Count].CopyTo(particles);
    }

    /// <summary>Keeps only the first <paramref name="count"/> particles.</summary>
    public void Truncate(int count) => Count = count;

    /// <summary>Returns the bounding box of all particles, in simulation space (world or local).</summary>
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
