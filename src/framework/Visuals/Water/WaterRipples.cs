namespace Mobbi.Effects;

/// <summary>Ripples that follow a swimmer along the surface.</summary>
public class WaterRipples : Component
{
    public Transform? target;

    public ParticleSystem waterRipple = null!;

    public float waterLevel;

    public void SetState(bool isActive) => waterRipple.Object.IsActive = isActive;

    /// <param name="rate">Rings a second.</param>
    public void SetParticleSystemEmission(float rate) => waterRipple.Rate = rate;

    protected override void OnLateUpdate()
    {
        if (target.IsAlive()) Transform.SetPose(target.Position.With(y: waterLevel), Quaternion.Identity);
    }
}
