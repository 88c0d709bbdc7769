namespace Mobbi.Farm;

/// <summary>Leaves a little cloud where its object vanishes.</summary>
public sealed class ItemDisappear : Component
{
    public IPrefab disappearParticle = FarmSprays.Cloud;

    /// <summary>How high above the object the cloud is.</summary>
    public float spawnOffset = .25f;

    public void SpawnDisappearCloud() => disappearParticle.Instantiate(at: Transform.Position.Add(y: spawnOffset));
}
