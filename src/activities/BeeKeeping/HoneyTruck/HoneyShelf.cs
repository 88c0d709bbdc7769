namespace Mobbi.BeeKeeping;

/// <summary>Builds the hive that produces honey jars, and the shelf for the jars.</summary>
static class HoneyShelf
{
    /// <summary>Scale of the honey jars on the shelf.</summary>
    const float JarSize = 2.3f;

    /// <summary>Distance between the centres of two jars on the shelf, in units.</summary>
    const float JarGap = .93f;

    /// <summary>Adds the hive, the shelf and the honey jar prefab.</summary>
    public static SpawnHoneyJar AddTo(HoneyTruckScene scene)
    {
        var hive = scene.Add(WhiteHiveModel.Toy, new(-4.15f, 0, .9f), yaw: -8, scale: 1.1f);
        scene.Add(YardToys.Shelf, new(-1.6f, 0, .5f));
        var jar = SubScene.MakeTemplate(scene.Add(Toy.Jar(Palette.Honey, Palette.Poppy), new(0, -20, 0), yaw: 0, JarSize));
        jar.Add<Jar_HNEY>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, -.6f);
        });
        return hive.Add<SpawnHoneyJar>(spawner =>
        {
            spawner.honeyJarPrefab = jar.Require<Jar_HNEY>();
            spawner.spawnPosition = scene.AddMarker("Honey spawn point", new(-4.1f, 1.6f, -.2f));
            spawner.hiveBurst = scene.AddBurst(ParticleEffect.Stars, new(0, 2, -2), hive.Transform, scale: 1.2f);
            for (int i = -1; i <= 1; i++)
            {
                Vector3 position = new(-1.6f + i * JarGap, YardToys.ShelfHeight * scene.ToyScale, .5f);
                spawner.targetPoints.Add(scene.AddPlace("Jar position", position, yaw: 0));
            }
        });
    }
}
