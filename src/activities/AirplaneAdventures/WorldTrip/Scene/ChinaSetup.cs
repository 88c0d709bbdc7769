using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Extension method that adds the first location of the world trip: a bamboo grove in China, with pandas and an elephant.
/// </summary>
static class ChinaSetup
{
    public static China AddChina(this Scene scene, WorldTripCharacters characters)
    {
        var lighting = LightingPresets.Morning with { SkyTop = new(0x7CCBC8), SkyMiddle = new(0xC4EAD8), FogColour = new(0xD4ECDC) };
        var grass = Pattern.Grass(new(0x74BC84), Palette.Blossom);
        var china = scene.AddLocation<China>(lighting, new(grass, Skyline.Mountains(new(0x6CB49C), new(0x8CC0C0))));
        AddBambooGrove(china);
        AddLanterns(china);

        china.pegTree = china.AddBranch(new(-4.1f, 1.35f, 1.2f));
        var elephant = characters.AddAnimal<Elephant>("baby elephant", Id.BabyElephant, AudioId.Elephant, china.Transform, x: 2.5f,
            isOversized: true);
        china.pegGround = china.AddStump();
        china.pegs = [china.pegGround];
        var saddle = elephant.RequireInChildren<SocketMarker>().Object.AddPeg("Saddle", default, isSeat: true);
        china.pegsOversizedRestricted = [china.pegTree, saddle];
        characters.AddAnimal<Panda>("panda", Id.Panda, AudioId.AdultPanda, china.Transform, x: -2.9f, scale: 1.1f, isOversized: true);
        characters.AddAnimal<Panda>("baby panda", Id.BabyPanda, AudioId.BabyPanda, china.Transform, x: -4);
        return china;
    }

    /// <summary>Adds the food cupboard of the location in China.</summary>
    public static WW_FoodBox AddChineseFood(this China china)
    {
        var scene = china.Object.Scene;
        return china.AddFoodBox(Palette.Poppy,
            scene.AddFood(Toy.Noodles(), Palette.Straw, servings: 2),
            scene.AddFood(Toy.Peach(), Palette.Blossom),
            scene.AddFood(Toy.Pear(), Palette.Lime),
            scene.AddFood(Toy.Orange(), Palette.Carrot),
            scene.AddItem(Toy.Suitcase()));
    }

    static void AddBambooGrove(China china)
    {
        (float X, float Z)[] bamboos = [(-9, 5), (-7.4f, 3.5f), (-6.3f, 6), (-2.9f, 7.2f), (6.4f, 3.6f), (7.8f, 6), (9.2f, 4)];
        foreach (var (x, z) in bamboos) china.AddScenery(Toy.Bamboo(), new(x, 0, z), scale: 1.8f).AddTapResponse(sound: "sfx_wood_knock");
        china.AddScenery(WorldTripModels.Pagoda, new(4.9f, 0, 7), scale: 1.15f).AddTapResponse(sound: "gong");
        china.AddScenery(Toy.CherryTree(), new(-5.1f, 0, 2.2f), scale: 2.25f).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    // Adds a row of paper lanterns on a sagging cord to the bamboo grove.
    static void AddLanterns(China china)
    {
        Vector3[] cord = [.. Enumerable.Range(-6, 13).Select(static i => new Vector3(i * 1.7f, 5.9f + .02f * i * i, 6))];
        var model = Model.Create(mesh => mesh.SetPaint(Palette.Cocoa).AddTube(radius: .025f, segments: 5, cord));
        china.Object.AddChild("Cord").AddRenderer(model);
        foreach (var position in cord) china.AddScenery(Toy.PaperLantern(), position, scale: .8f).AddTapResponse(sound: "chime");
    }
}
