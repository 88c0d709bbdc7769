namespace Mobbi;

/// <summary>Particle emitter for bits of food that fly forwards and upwards from a mouth.</summary>
public class EatingParticles : Component
{
    // Factor for the vertical velocity of the food particles.
    const float UpwardBoost = 2;

    // Minimum length of a random vector that is used as a direction.
    const float MinDirectionLength = .5f;

    public SceneObject eatingParticlePrefab = null!;

    public int poolSize = 20;

    public float force = 1;
    public float scaleMultiplier = 1;

    EatingParticle[] eatingParticles = [];

    protected override void OnStarted()
    {
        eatingParticles = new EatingParticle[poolSize];
        for (int i = 0; i < poolSize; i++)
        {
            var particleObject = eatingParticlePrefab.Copy(isActive: true);
            particleObject.MoveToScene(Object.Scene);
            eatingParticles[i] = particleObject.Require<EatingParticle>();
            eatingParticles[i].Hide();
        }
    }

    public void BursTen() => Burst(10, force);

    /// <summary>Emits a burst of food particles. If there are more than the pool holds, particles of the same burst are reused.</summary>
    /// <param name="forceMagnitude">Speed multiplier of the particles.</param>
    public void Burst(int amount, float forceMagnitude)
    {
        if (eatingParticles.Length == 0) return;
        for (int i = 0; i < amount; i++)
        {
            var velocity = Transform.DirectionToWorld(PickForwardDirection()) * forceMagnitude;
            velocity.Y = MathF.Abs(velocity.Y) * UpwardBoost;
            eatingParticles[i % eatingParticles.Length].Spawn(Transform.Position, velocity, scaleMultiplier);
        }
    }

    static Vector3 PickForwardDirection()
    {
        Vector3 direction;
        do direction = GameRandom.PointInSphere();
        while (direction.Length() < MinDirectionLength);
        return direction with { Z = MathF.Abs(direction.Z) };
    }

    public void SetColors(RgbaColour skinColor, RgbaColour pulpColor)
    {
        foreach (var particle in eatingParticles) particle.SetColors(skinColor, pulpColor);
    }

    // The particles are not children of this object, so they must be destroyed separately.
    protected override void OnDestroyed()
    {
        foreach (var particle in eatingParticles)
            if (particle.IsAlive()) particle.Object.Destroy();
    }
}
