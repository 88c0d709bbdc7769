namespace Mobbi.Cars;

/// <summary>Bird dropping that makes a car dirty, or leaves a splat on any other object.</summary>
public sealed class DB_DirtyCarPoopParticle : Component
{
    /// <summary>Inactive prefab of the splat left by the bird dropping.</summary>
    public SceneObject poopSplatParticle = null!;

    protected override void OnCreated() => this.Require<ParticleSystem>().Hit += HandleHit;

    void HandleHit(SceneObject hit, Vector3 position)
    {
        Sound.Play("splat", Transform);
        if (hit.GetInParents<DB_DirtyCar>() is { } car) car.IncreaseDirtLevel();
        else poopSplatParticle.Copy(position: position, isActive: true).Transform.Parent = hit.Transform;
    }
}
