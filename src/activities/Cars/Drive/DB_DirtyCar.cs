namespace Mobbi.Cars;

/// <summary>Makes a car dirtier with each bird dropping that hits it. A very dirty car attracts flies.</summary>
public sealed class DB_DirtyCar : Component
{
    /// <summary>Amount of dirt that a bird dropping adds to the car, from 0 to 1.</summary>
    const float DirtPerDropping = .25f;

    const float MinDirtForFlies = .9f;

    public ParticleSystem fliesParticleSystem = null!;

    /// <summary>Amount of dirt on the car, from 0 to 1.</summary>
    public float DirtinessLevel { get; private set; }

    public void SetDirtLevel(float level)
    {
        DirtinessLevel = Math.Clamp(level, 0, 1);
        foreach (var carBase in Object.GetAllInChildren<ComponentType_Base>())
        {
            foreach (var renderer in carBase.Object.GetAllInChildren<ModelRenderer>(includeInactive: true))
                renderer.Properties.Set(Surface.DirtAmount, DirtinessLevel);
        }
        if (DirtinessLevel < MinDirtForFlies) fliesParticleSystem.Stop();
        else if (!fliesParticleSystem.IsEmitting) fliesParticleSystem.Play();
    }

    public void IncreaseDirtLevel() => SetDirtLevel(DirtinessLevel + DirtPerDropping);
}
