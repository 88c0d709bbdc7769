namespace Mobbi.Cars;

/// <summary>A car that gets dirtier with each dropping that hits it. A very dirty one has flies.</summary>
public sealed class DB_DirtyCar : Component
{
    const float DirtyAmount = .25f;
    const float MinDirtForFlies = .9f;

    public ParticleSystem fliesParticleSystem = null!;

    public float DirtinessLevel { get; private set; }

    public void SetDirtLevel(float level)
    {
        DirtinessLevel = Math.Clamp(level, 0, 1);
        foreach (var part in Object.GetAllBelow<ComponentType_Base>())
            foreach (var renderer in part.Object.GetAllBelow<ModelRenderer>(inactive: true))
                renderer.Properties.Set(Surface.DirtAmount, DirtinessLevel);
        if (DirtinessLevel < MinDirtForFlies) fliesParticleSystem.Stop();
        else if (!fliesParticleSystem.IsEmitting) fliesParticleSystem.Play();
    }

    public void IncreaseDirtLevel() => SetDirtLevel(DirtinessLevel + DirtyAmount);
}
