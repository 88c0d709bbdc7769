namespace Mobbi.SummerAdventure;

/// <summary>Ripple particles around a floating brick. They stay level while the brick rocks.</summary>
sealed class BrickWaterParticles : Component
{
    public RHKiroBrick kiroBrick = null!;
    public ParticleSystem surfaceParticles = null!;

    /// <summary>Y coordinate of the ripples, just above the water surface.</summary>
    public float surface = .03f;

    protected override void OnLateUpdate()
    {
        surfaceParticles.Object.IsActive = kiroBrick.IsFloating;
        Transform.SetPose(kiroBrick.Transform.Position with { Y = surface }, Quaternion.Identity);
    }
}
