namespace Toybox.Examples;

/// <summary>Example scene: a sunny farmyard in which almost everything responds to taps.</summary>
sealed class Farmyard : SubScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day;
        SetSoundscape("farm", ambience: "farm");
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var straw = Pattern.Strewn(new(0xDCB070), new(0xFFE490));
        Add(new FloorPanel(straw) { Width = 8, BackZ = 6, IsSolid = false }, new(0, .03f, 0));
        Add(Toy.Barn(), new(-4.6f, 0, 8.5f), yaw: -10).AddTapResponse(sound: "sfx_wood_knock");
        AddScenery();
        AddBeds();
        AddPond(new(7.2f, 0, -2.2f));
        AddTractor(new(5.6f, 0, 2.8f));
        AddAnimal("sheep", new(-1, 0, 3.8f), yaw: 235);
        AddAnimal("chicken", new(.4f, 0, -1.9f), yaw: 125);
        AddAnimal("chicken", new(2.4f, 0, -.6f), yaw: 240);
    }

    void AddScenery()
    {
        Add(Toy.Sun(), new(8, 14, 44), scale: 1.35f).AddTapResponse(sound: "sfx_bell");
        Add(Toy.Windmill(), new(17, 0, 22), yaw: -10).AddTapResponse(sound: "sfx_wood_knock");
        for (int i = 0; i < 4; i++)
            Add(Toy.Fence(hasLastPost: i == 3), new(3 + i * Grid.TileSize, 0, 10.5f)).AddTapResponse(sound: "sfx_wood_knock");
        Scatter(Toy.AppleTree(), sound: "sfx_leaves_rustle", scale: 1, (10.6f, 7.5f));
        Scatter(Toy.Fir(), sound: "sfx_leaves_rustle", scale: 1.1f, (-11.6f, 10.5f), (-14, 9), (1.4f, 12.4f), (3.3f, 12.9f));
        Scatter(Toy.Bush(), sound: "sfx_leaves_rustle", scale: 1.2f, (-16, 12), (-9.5f, 13), (8, 13), (14.5f, 12));
        Scatter(Toy.HayRoll(), sound: "sfx_leaves_rustle", scale: 1, (-11, 5.6f));
        Scatter(Toy.Flower(), sound: "sfx_flower", scale: 1, (-12, 7.5f), (7.4f, 9.2f), (9.4f, 5.4f), (-11.8f, 2.6f), (11.8f, 2.2f));
    }

    void AddBeds()
    {
        for (int row = 0; row < 2; row++)
        {
            float z = 2 * row - 1.6f;
            Add(Toy.SoilBed(), new(-7.6f, 0, z));
            for (int i = 0; i < 5; i++)
                Add(Toy.CarrotPlant(), new(1.2f * i - 10, .28f, z), yaw: 50 * i).AddTapResponse(sound: "sfx_leaves_rustle");
        }
    }

    void AddPond(Vector3 position)
    {
        Add(Toy.Pond(), position);
        Add(Toy.Lily(), position + new Vector3(2, .19f, .5f), yaw: 40).AddTapResponse(sound: "bubble_pop");
        AddAnimal("duck", position + new Vector3(-1, -.25f, .1f), yaw: 250);
        foreach (float x in (float[])[.7f, 1.5f]) AddAnimal("duck", position + new Vector3(x, -.16f, -.3f * x), yaw: 285, scale: .65f);
    }

    void AddTractor(Vector3 position)
    {
        var tractor = Add(Toy.Tractor(), position, yaw: 116);
        tractor.AddTapResponse(sound: "sfx_tractor_horn");
        var farmer = Add(Toy.Person(Characters.Farmer), yaw: 42, parent: tractor.Require("Seat").Transform);
        farmer.Require<Animator>().SetBool("IsSitting", true);
        farmer.AddTapResponse(sound: "vo_character_hello");
    }

    void AddAnimal(string animal, Vector3 position, float yaw, float scale = 1) =>
        Add(Toy.Animal(animal), position, yaw, scale).AddTapResponse($"vo_{animal}");
}
