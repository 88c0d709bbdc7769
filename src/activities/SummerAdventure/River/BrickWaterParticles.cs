namespace Mobbi.SummerAdventure;

/// <summary>The rings around a brick on the water. They lie flat, however it rocks.</summary>
sealed class BrickWaterParticles : Component
{
    public RHKiroBrick kiroBrick = null!;
    public ParticleSystem surfaceParticles = null!;

    /// <summary>A hair above the water.</summary>
    public float surface = .03f;

    protected override void OnLateUpdate()
    {
        surfaceParticles.Object.IsActive = kiroBrick.IsFloating;
        Transform.SetPose(kiroBrick.Transform.Position with { Y = surface }, Quaternion.Identity);
    }
}
