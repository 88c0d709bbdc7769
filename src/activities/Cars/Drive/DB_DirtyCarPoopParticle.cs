namespace Mobbi.Cars;

/// <summary>What a bird lets drop: it dirties a car, and leaves a splat on anything else.</summary>
public sealed class DB_DirtyCarPoopParticle : Component
{
    /// <summary>Switched off; a copy lies where one has landed.</summary>
    public SceneObject poopSplatParticle = null!;

    protected override void OnCreated() => this.Require<ParticleSystem>().Hit += HandleHit;

    void HandleHit(SceneObject hit, Vector3 position)
    {
        Sound.Play("splat", Transform);
        if (hit.GetAbove<DB_DirtyCar>() is { } car) car.IncreaseDirtLevel();
        else poopSplatParticle.Copy(at: position, isActive: true).Transform.Parent = hit.Transform;
    }
}
