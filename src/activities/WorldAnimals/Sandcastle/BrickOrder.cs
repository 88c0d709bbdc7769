namespace Mobbi.WorldAnimals;

/// <summary>Order in which the bucket shoots out the bricks of the sandcastle.</summary>
sealed class BrickOrder(BucketBrickSpawner bucket)
{
    int nextIndex;

    /// <summary>Returns the prefab of the next brick, and continues to the one after it.</summary>
    public SceneObject GetBrickPrefab()
    {
        var prefab = bucket.brickPrefabs[nextIndex];
        Move(1);
        return prefab;
    }

    /// <summary>Goes back by one brick.</summary>
    public void GoBack() => Move(-1);

    void Move(int offset) => nextIndex = Utils.Mod(nextIndex + offset, bucket.brickPrefabs.Length);
}
