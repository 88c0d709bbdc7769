namespace Mobbi.RescueAdventure;

/// <summary>Pool of small puddles that grow and then dry up. When the pool is full, a new puddle replaces the oldest one.</summary>
public sealed class Puddles : Component
{
    /// <summary>Rotation between consecutive puddles, in degrees, so that they do not look alike.</summary>
    const float RotationStep = 73;

    /// <summary>Capacity of the pool: the maximum number of puddles at the same time.</summary>
    public int maxPuddleParticles = 100;

    /// <summary>Lifetime of a puddle, in seconds.</summary>
    public float puddleTimeOut = 5;

    /// <summary>Puddle size over normalised lifetime (0 to 1), as a fraction of the full size.</summary>
    public KeyframeCurve puddleAnimationCurve = KeyframeCurve.Linear((0, 0), (.08f, 1), (.7f, 1), (1, 0));

    public float puddleScaleMultiplier = 2;

    /// <summary>Particle system that draws the puddles flat on the ground.</summary>
    public ParticleSystem particleSystem = null!;

    Puddle[] puddles = [];
    Particle[] particles = [];
    int nextIndex;

    /// <summary>Position of a puddle, and the game time when it has dried up, in seconds.</summary>
    record struct Puddle(Vector3 Position, double EndTime);

    /// <summary>Adds a puddle at a position on the ground.</summary>
    public void AddPuddle(Vector3 position)
    {
        puddles[nextIndex] = new(position, Time.Now + puddleTimeOut);
        nextIndex = (nextIndex + 1) % puddles.Length;
    }

    protected override void OnCreated()
    {
        puddles = new Puddle[maxPuddleParticles];
        particles = new Particle[maxPuddleParticles];
    }

    protected override void OnLateUpdate()
    {
        int count = 0;
        for (int i = 0; i < puddles.Length; i++)
        {
            var (position, endTime) = puddles[i];
            if (Time.Now >= endTime) continue;
            float age = 1 - (float)(endTime - Time.Now) / puddleTimeOut;
            float size = puddleScaleMultiplier * puddleAnimationCurve.Evaluate(age);
            particles[count] = new()
            {
                Position = position,
                Size = size * particleSystem.Size.Max,
                Lifetime = 1,
                Colour = particleSystem.StartColourRange.From,
                Rotation = RotationStep * i,
            };
            count++;
        }
        if (count > 0 || particleSystem.Count > 0) particleSystem.SetParticles(particles.AsSpan(0, count));
    }
}
