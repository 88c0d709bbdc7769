namespace Mobbi;

/// <summary>Object pool for a cloud's raindrops or snowflakes.</summary>
sealed class RainDropPool
{
    readonly Queue<RainDrops> idleDrops = new();

    public void Fill(SceneObject prefab, Transform parent, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var drop = prefab.Copy(parent, Vector3.Zero, prefab.Transform.Rotation, isActive: false);
            idleDrops.Enqueue(drop.Require<RainDrops>());
        }
    }

    /// <summary>Takes an unused raindrop from the pool and activates it. Returns null if all raindrops are in use.</summary>
    public RainDrops? Take()
    {
        if (!idleDrops.TryDequeue(out var drop)) return null;
        drop.Transform.LocalPosition = Vector3.Zero;
        drop.Transform.LocalScale = Vector3.One;
        drop.Object.IsActive = true;
        return drop;
    }

    /// <summary>Deactivates a raindrop and returns it to the pool.</summary>
    public void Return(RainDrops drop)
    {
        drop.Object.IsActive = false;
        idleDrops.Enqueue(drop);
    }

    public void Clear() => idleDrops.Clear();
}
