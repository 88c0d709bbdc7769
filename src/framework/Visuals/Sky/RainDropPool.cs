namespace Mobbi;

/// <summary>Object pool for the raindrops or snowflakes of a <see cref="RainCloud"/>.</summary>
sealed class RainDropPool(RainCloud cloud)
{
    // Raindrops that are not falling.
    readonly Queue<RainDrops> particlePool = new();

    /// <summary>Adds copies of the cloud's prefab to the pool.</summary>
    public void Fill(int size)
    {
        for (int i = 0; i < size; i++)
        {
            var drop = cloud.rainDrop.Copy(cloud.rainDrops, Vector3.Zero, cloud.rainDrop.Transform.Rotation, isActive: false);
            particlePool.Enqueue(drop.Require<RainDrops>());
        }
    }

    /// <summary>Changes the model of all drops, including those that are falling.</summary>
    public void SetModel(Model model)
    {
        foreach (var drop in cloud.rainDrops.Children) drop.Object.Get<ModelRenderer>()?.Model = model;
    }

    /// <summary>Takes a drop out of the pool and activates it at the position of the cloud. Returns null if the pool is empty.</summary>
    public RainDrops? Take()
    {
        if (!particlePool.TryDequeue(out var drop)) return null;
        drop.Transform.LocalPosition = Vector3.Zero;
        drop.Transform.LocalScale = Vector3.One;
        drop.Object.IsActive = true;
        return drop;
    }

    /// <summary>Deactivates a drop and returns it to the pool.</summary>
    public void Release(RainDrops drop)
    {
        drop.Completed -= Release;
        drop.Object.IsActive = false;
        particlePool.Enqueue(drop);
    }

    /// <summary>Returns all falling drops to the pool.</summary>
    public void ReleaseAll()
    {
        foreach (var child in cloud.rainDrops.Children)
            if (child.Object.IsActive && child.Object.Get<RainDrops>() is { } drop) Release(drop);
    }

    /// <summary>Removes all drops from the pool.</summary>
    public void Clear() => particlePool.Clear();
}
