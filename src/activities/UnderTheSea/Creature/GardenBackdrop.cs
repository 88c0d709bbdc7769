namespace Mobbi.UnderTheSea;

/// <summary>Creates the backdrop of the creature garden: a dark sea floor with a kelp forest and glowing jellyfish.</summary>
static class GardenBackdrop
{
    /// <summary>Adds the sea floor, the kelp forest and the jellyfish to the scene.</summary>
    public static void AddTo(SeaSubScene scene)
    {
        scene.Add(new LandBackdrop(Pattern.Sand(new(0x6A54B0)), Skyline.Reef(new(0x6848B0), new(0x483890))) { BackZ = 13 },
            new(0, CreatureScene.FloorHeight, 0));
        scene.Add(Weather.Specks, new(0, CreatureScene.FloorHeight, 0));
        AddKelpForest(scene);
        AddJellyfish(scene);
    }

    static void AddKelpForest(SeaSubScene scene)
    {
        var leaves = Kelp.GetLeaves(new(0x4868C0), berries: new(0x90F0FF));
        (float X, float Z, float Size)[] plants =
        [
            (-11, 6, 1.7f),
            (-9.3f, 4.5f, 1.4f),
            (-7.4f, 6.5f, 1.2f),
            (7.6f, 6, 1.3f),
            (9.4f, 4, 1.6f),
            (11.5f, 6.5f, 1.8f),
        ];
        foreach (var (x, z, size) in plants) scene.AddRustlingKelp(new(x, CreatureScene.FloorHeight, z), leaves, size);
    }

    static void AddJellyfish(SeaSubScene scene)
    {
        (Vector3 Position, float Size, uint Light)[] jellyfish =
        [
            (new(-5.8f, -5, 4), 1.3f, 0xFF88D8),
            (new(-8.6f, -4, 7), .9f, 0x70E0FF),
            (new(8, -4.3f, 6), 1, 0x70E0FF),
        ];
        foreach (var (position, size, light) in jellyfish)
        {
            var prop = scene.AddProp(Toy.Animal("jellyfish"), position, yaw: 180 + 3 * position.X, size, sound: "sparkle_short");
            prop.AddChild("Glow", new(0, .9f, .9f)).Add<Glow>().Colour = new(light);
        }
    }
}
