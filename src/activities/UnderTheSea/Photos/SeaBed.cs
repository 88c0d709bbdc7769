using Toybox.Toys.Effects;

namespace Mobbi.UnderTheSea;

/// <summary>Creates the sea floor, with its plants, corals and small animals, and the sky above the water.</summary>
static class SeaBed
{
    const float Floor = PhotosScene.FloorHeight;

    /// <summary>Adds the sky, the sea floor and everything that lives on it.</summary>
    public static void AddTo(SeaSubScene scene)
    {
        var reef = Skyline.Reef(new(0x2868C0), new(0x1C58B0));
        scene.Add(new LandBackdrop(Pattern.Sand(new(0x88A8D8)), reef) { BackZ = 14 }, new(0, Floor, 0));
        scene.Add(Weather.Specks, new(0, Floor, 0));
        AddSky(scene);
        AddKelp(scene);
        AddCorals(scene);
        AddAnimals(scene);
        AddBubbleChest(scene);
    }

    static void AddSky(SeaSubScene scene)
    {
        scene.Add("Sky", new(0, 3.9f, 4.2f)).AddRenderer(PhotoPictures.Sky, new(48, 9)).SortingOrder = -2;
        scene.AddProp(Toy.Sun(), new(-3.6f, .5f, 3.6f), yaw: 0, scale: .6f, sound: "sparkle_short");
        foreach (var (x, y) in ((float, float)[])[(1, 1.1f), (6.6f, 1.3f), (-6, 4), (3.5f, 4.4f)])
            scene.AddProp(Toy.Cloud(), new(x, y, 3.7f), yaw: 0, scale: .55f, sound: "cloud_puff");
        var waves = scene.Add("Far waves", new(0, .1f, 4));
        waves.AddWaves("#58c0f0", new(48, .7f), speed: .15f);
        waves.Require<Renderer>().SortingOrder = -1;
    }

    /// <summary>Adds kelp, which is shorter in the middle to leave room for the visiting animals.</summary>
    static void AddKelp(SeaSubScene scene)
    {
        var leaves = Kelp.GetLeaves(new(0x48C890));
        var ribbons = Kelp.GetLeaves(new(0xE0709C));
        scene.AddMusicalKelp(new(-6, Floor, 2.4f), leaves, scale: 1.05f);
        scene.AddWavyKelp(new(-5.1f, Floor, 2.8f), leaves, scale: .85f);
        scene.AddRustlingKelp(new(-8.4f, Floor, 3.6f), leaves, scale: 1.5f);
        scene.AddRustlingKelp(new(-7.5f, Floor, 1.2f), ribbons, scale: .7f);
        scene.AddRustlingKelp(new(8.5f, Floor, 3.8f), leaves, scale: 1.4f);
        scene.AddRustlingKelp(new(7.3f, Floor, 2.6f), ribbons, scale: .9f);
    }

    static void AddCorals(SeaSubScene scene)
    {
        var boulder = scene.Add(Toy.Boulder(new(0x7888D0), kind: 1), new(2.3f, Floor, 2.8f), yaw: 30, scale: 1.2f);
        boulder.Require<Collider>().IsTrigger = true;
        scene.Add(Toy.BranchCoral(new(0xF090A8)), new(-1.3f, Floor, 3), yaw: 0, scale: 1.1f);
        (Toy Toy, float X, float Z, float Size)[] corals =
        [
            (Toy.BrainCoral(new(0xF8B860)), -6.6f, -.6f, 1.1f),
            (Toy.TubeCoral(new(0xB090F0)), -4.9f, 1.2f, .9f),
            (Toy.BranchCoral(new(0xFF8C70)), 6, 3, 1.5f),
            (Toy.TubeCoral(new(0xF8C850)), 7.2f, -.4f, 1.2f),
            (Toy.BrainCoral(new(0x70D8C8)), 5.1f, -1.6f, .8f),
        ];
        foreach (var (coral, x, z, size) in corals) scene.AddProp(coral, new(x, Floor, z), 20 * x, size);
    }

    static void AddAnimals(SeaSubScene scene)
    {
        scene.AddProp(Toy.Animal("starfish"), new(3.7f, Floor, -2.6f), yaw: 200, scale: .9f, sound: "sfx_boing_small");
        scene.AddProp(Toy.Animal("seahorse"), new(-7.4f, -5.2f, .4f), yaw: 150, scale: 1, sound: "bubbles_short");
    }

    static void AddBubbleChest(SeaSubScene scene)
    {
        var toy = new Toy { Name = "Bubble chest", RiggedModel = Toy.TreasureChest().RiggedModel };
        var chest = scene.Add(toy, new(-3.4f, Floor, -2), yaw: -15, scale: .9f);
        var bubbles = scene.AddBubbleMaker<TreasureChestBubbles>(chest, chest.AddChild("Nozzle", new(0, 1.2f, 0)));
        bubbles.lidTransform = chest.Require(Joint.Lid);
        // This chest has its hinge at the back, so its lid opens in the opposite direction.
        bubbles.fullyOpenRotation = Angle.Euler(120, 0, 0);
        bubbles.aSourceTreasureChest = chest.Add<SoundSource>();
    }
}
