namespace Mobbi.Effects;

/// <summary>Ripples on the water surface that follow a swimmer.</summary>
public class WaterRipples : Component
{
    public Transform? target;

    public ParticleSystem waterRipple = null!;

    public float waterLevel;

    public void SetState(bool isActive) => waterRipple.Object.IsActive = isActive;

    /// <summary>Sets the emission rate of the ripples.</summary>
    /// <param name="rate">Number of ripples per second.</param>
    public void SetParticleSystemEmission(float rate) => waterRipple.Rate = rate;

    protected override void OnLateUpdate()
    {
        if (target.IsAlive()) Transform.SetPose(target.Position.With(y: waterLevel), Quaternion.Identity);
    }
}
