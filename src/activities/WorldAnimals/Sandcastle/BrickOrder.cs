namespace Mobbi.WorldAnimals;

/// <summary>Order in which the bucket shoots out the sandcastle bricks.</summary>
sealed class BrickOrder(BucketBrickSpawner bucket)
{
    int nextIndex;

    /// <summary>Returns the prefab of the next brick, and advances the order by one.</summary>
    public SceneObject GetBrickPrefab()
    {
        var prefab = bucket.brickPrefabs[nextIndex];
        Move(1);
        return prefab;
    }

    /// <summary>Steps back by one brick, so that the last one is repeated.</summary>
    public void GoBack() => Move(-1);

    void Move(int offset) => nextIndex = Utils.Mod(nextIndex + offset, bucket.brickPrefabs.Length);
}
