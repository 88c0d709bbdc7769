namespace Mobbi.FireRescue;

/// <summary>Droplet from the end of a water stream, which falls and splashes where it lands.</summary>
public sealed class WaterDroplet : Component, ITriggerEnter
{
    /// <summary>Physics layer of the surfaces on which water droplets land.</summary>
    public const int GroundLayer = 25;

    const float SplashSeconds = 1.5f;

    public Transform waterDroplet = null!;

    public ParticleSystem hitParticleTransforms = null!;

    /// <summary>Emission rate of the water droplet's splash, in particles per second.</summary>
    public float splashParticleEmission = 10;

    Coroutine? splashEnd;

    /// <summary>Whether the water droplet is in use. It returns to the object pool some time after it has landed.</summary>
    public bool IsActive { get; private set; }

    bool IsFlying => waterDroplet.Object.IsActive;

    public void Spawn(Vector3 position, Quaternion rotation)
    {
        splashEnd?.Stop();
        IsActive = true;
        Transform.SetPose(position, rotation);
        waterDroplet.Object.IsActive = true;
    }

    /// <summary>Ends the flight of a water droplet that has not landed, and returns it to the object pool.</summary>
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
