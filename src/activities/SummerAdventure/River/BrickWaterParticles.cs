namespace Mobbi.SummerAdventure;

/// <summary>Component for the ripple particles around a floating brick. They stay horizontal while the brick rocks.</summary>
sealed class BrickWaterParticles : Component
{
    public RHKiroBrick kiroBrick = null!;
    public ParticleSystem surfaceParticles = null!;

    /// <summary>Y coordinate of the ripples, slightly above the water.</summary>
    public float surface = .03f;

    protected override void OnLateUpdate()
    {
        surfaceParticles.Object.IsActive = kiroBrick.IsFloating;
        Transform.SetPose(kiroBrick.Transform.Position with { Y = surface }, Quaternion.Identity);
    }
}
