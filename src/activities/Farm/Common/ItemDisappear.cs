namespace Mobbi.Farm;

/// <summary>Leaves a puff of smoke when its object vanishes.</summary>
public sealed class ItemDisappear : Component
{
    public IPrefab disappearParticle = FarmEffects.Cloud;

    /// <summary>Height of the puff of smoke above the object, in units.</summary>
    public float spawnOffset = .25f;

    public void SpawnDisappearCloud() => disappearParticle.Instantiate(position: Transform.Position.Add(y: spawnOffset));
}
