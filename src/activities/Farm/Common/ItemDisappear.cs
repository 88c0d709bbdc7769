namespace Mobbi.Farm;

/// <summary>Leaves a puff of smoke where its object vanishes.</summary>
public sealed class ItemDisappear : Component
{
    public IPrefab disappearParticle = FarmEffects.Cloud;

    /// <summary>Height of the smoke above the object.</summary>
    public float spawnOffset = .25f;

    public void SpawnDisappearCloud() => disappearParticle.Instantiate(at: Transform.Position.Add(y: spawnOffset));
}
