namespace Mobbi.Farm;

/// <summary>Leaves a little cloud where its object vanishes.</summary>
public sealed class ItemDisappear : Component
{
    public IDesign disappearParticle = FarmSprays.Cloud;

    /// <summary>How high above the object the cloud is.</summary>
    public float spawnOffset = .25f;

    public void SpawnDisappearCloud() => disappearParticle.Make(at: Transform.Position.Add(y: spawnOffset));
}
