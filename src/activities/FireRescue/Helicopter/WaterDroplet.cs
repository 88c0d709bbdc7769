namespace Mobbi.FireRescue;

/// <summary>A drop that flies on when a jet has stopped, and splashes where it lands.</summary>
public sealed class WaterDroplet : Component, ITriggerEnter
{
    /// <summary>What drops can land on.</summary>
    public const int GroundLayer = 25;

    const float Rest = 1.5f;

    public Transform waterDroplet = null!;

    public ParticleSystem hitParticleTransforms = null!;

    /// <summary>Bits of spray a second.</summary>
    public float splashParticleEmission = 10;

    Coroutine? returning;

    /// <summary>It is on its way, or has just landed.</summary>
    public bool IsActive { get; private set; }

    public void Spawn(Vector3 position, Quaternion rotation)
    {
        returning?.Stop();
        IsActive = true;
        Transform.SetPose(position, rotation);
        waterDroplet.Object.IsActive = true;
    }

    /// <summary>Its flight is over. One that has met no ground is gone at once.</summary>
    public void EndFlight()
    {
        if (!waterDroplet.Object.IsActive) return;
        waterDroplet.Object.IsActive = false;
        IsActive = false;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != GroundLayer || !waterDroplet.Object.IsActive) return;
        waterDroplet.Object.IsActive = false;
        hitParticleTransforms.Transform.SetPose(Transform.Position, Angle.Euler(-90, 0, 0));
        hitParticleTransforms.Emit(Math.Max(1, (int)(splashParticleEmission * Time.Delta)));
        returning = After(Rest, () => IsActive = false);
    }

    protected override void OnStarted() => waterDroplet.Object.IsActive = IsActive;
}
