namespace Mobbi.FireRescue;

/// <summary>Water droplet from the end of a stream. Falls, and splashes on landing.</summary>
public sealed class WaterDroplet : Component, ITriggerEnter
{
    /// <summary>Physics layer of surfaces that water droplets splash on.</summary>
    public const int GroundLayer = 25;

    const float SplashSeconds = 1.5f;

    public Transform waterDroplet = null!;

    public ParticleSystem hitParticleTransforms = null!;

    /// <summary>Emission rate of the droplet's splash, in particles per second.</summary>
    public float splashParticleEmission = 10;

    Coroutine? splashEnd;

    /// <summary>Whether the droplet is in use. False once its splash is over and it is back in the object pool.</summary>
    public bool IsActive { get; private set; }

    bool IsFlying => waterDroplet.Object.IsActive;

    public void Spawn(Vector3 position, Quaternion rotation)
    {
        splashEnd?.Stop();
        IsActive = true;
        Transform.SetPose(position, rotation);
        waterDroplet.Object.IsActive = true;
    }

    /// <summary>Returns a droplet to the object pool if it is still airborne.</summary>
    public void EndFlight()
    {
        if (!IsFlying) return;
        waterDroplet.Object.IsActive = false;
        IsActive = false;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != GroundLayer || !IsFlying) return;
        waterDroplet.Object.IsActive = false;
        hitParticleTransforms.Transform.SetPose(Transform.Position, Angle.Euler(-90, 0, 0));
        int particlesPerFrame = (int)(splashParticleEmission * Time.Delta);
        hitParticleTransforms.Emit(Math.Max(1, particlesPerFrame));
        splashEnd = After(SplashSeconds, () => IsActive = false);
    }

    protected override void OnStarted() => waterDroplet.Object.IsActive = IsActive;
}
