namespace Mobbi.BeeKeeping;

/// <summary>Builds the chunks of the endless meadow, each with flowers, grass, a cloud and an animal.</summary>
sealed class MeadowChunks(MeadowScene scene, SceneController_BFLY meadow)
{
    /// <summary>X coordinate and height of each flower in each chunk of the endless meadow, in toy units.</summary>
    static readonly (float X, float Height)[][] beds =
    [
        [(-5.2f, 3.9f), (0, 2.5f), (5.9f, 4.7f)],
        [(-4, 2.6f), (3.8f, 4.1f)],
        [(-6.2f, 3), (-.3f, 4.8f), (5.3f, 2.4f)],
        [(-5.3f, 4.4f), (-.2f, 3.2f), (5.2f, 4)],
    ];

    /// <summary>Tappable animal in each chunk of the endless meadow, with its tap sound.</summary>
    static readonly (string Name, string Sound, Vector3 Position)[] animals =
    [
        ("snail", SFX.beee_snail_on_tap, new(2.7f, 0, -.6f)),
        ("ladybird", SFX.beee_ladybug_on_tap, new(2.6f, 0, -.6f)),
        ("butterfly", "sfx_bird_flapping", new(-2.7f, 3.9f, 1)),
        ("ladybird", SFX.beee_ladybug_on_tap, new(-2.8f, 0, -.6f)),
    ];

    /// <summary>Adds all chunks of the meadow to the scene, from left to right.</summary>
    public void AddAll()
    {
        for (int i = 0; i < beds.Length; i++) AddChunk(i);
    }

    void AddChunk(int index)
    {
        var chunk = scene.AddMarker($"Meadow {index + 1}", new((index - 1) * meadow.chunkWidth, 0, 0), yaw: 0, meadow.Transform);
        meadow.chunkReferences.Add(chunk);
        if (index == 1) MeadowHive.AddTo(scene, chunk, meadow);
        foreach (var (i, (x, height)) in beds[index].Index())
        {
            bool isPoppy = (index + i) % 2 == 0;
            MeadowFlower.AddTo(scene, chunk, meadow, x, height, isPoppy);
        }
        AddGrass(chunk, index);
        scene.Add(Toy.Cloud(index), new(-3 + index * 2, 6.2f + index % 2, 10), scale: 1.2f, parent: chunk);
        AddAnimal(chunk, index);
    }

    void AddGrass(Transform chunk, int chunkIndex)
    {
        const int TuftCount = 5;
        for (int i = 0; i < TuftCount; i++)
        {
            Vector3 position = new((i - 2) * 3.2f + chunkIndex % 2, 0, 3.2f + i % 3);
            scene.Add(MeadowToys.CreateGrass(new(0x9CD8A4), seed: chunkIndex * TuftCount + i), position, scale: 1.1f, parent: chunk);
        }
    }

    void AddAnimal(Transform chunk, int chunkIndex)
    {
        var (name, sound, position) = animals[chunkIndex];
        var response = scene.Add(Toy.Animal(name), position, yaw: 150, scale: 1.5f, parent: chunk).AddTapResponse(sound);
        // Touches on the animal also steer the bee.
        response.Add<PointerRelay>(relay => relay.Down = pointer => Pointers.Transfer(pointer, meadow.beeNavigationController.Object));
    }
}
