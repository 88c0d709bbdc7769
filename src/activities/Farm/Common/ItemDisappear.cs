namespace Mobbi.Farm;

/// <summary>Component that leaves a puff of smoke when its object disappears.</summary>
public sealed class ItemDisappear : Component
{
    public IPrefab disappearParticle = FarmEffects.Cloud;

    /// <summary>Vertical offset of the puff of smoke from the object, in units.</summary>
    public float spawnOffset = .25f;

    public void SpawnDisappearCloud() => disappearParticle.Instantiate(position: Transform.Position.Add(y: spawnOffset));
}
