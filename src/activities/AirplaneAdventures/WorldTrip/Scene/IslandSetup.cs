using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the second location of the world trip: the beach of an island, with a monkey and a toucan.</summary>
static class IslandSetup
{
    public static Island AddIsland(this Scene scene, WorldTripCharacters characters)
    {
        LandBackdrop beach = new(Pattern.Sand(new(0xF0D49C)), Skyline.Sea(new(0x30C8D0))) { BackZ = 11 };
        var island = scene.AddLocation<Island>(LightingPresets.Noon, beach);
        AddBeach(island);
        island.pegTree = island.AddBranch(new(-4, 1.75f, 1.3f));
        island.pegs = [island.AddStump()];
        island.pegsOversizedRestricted = [island.pegTree];
        characters.AddHuman(Characters.Islander, Id.IslandLady, island.Transform, x: -2.9f);
        characters.AddAnimal<WW_Animal>("monkey", Id.Monkey, AudioId.Animal_OT_Generic, island.Transform, x: 2.6f);
        var toucan = characters.AddAnimal<Toucan>("toucan", Id.Toucan, AudioId.Toucan, island.Transform, x: -4);
        toucan.flyingSquawkClip = Sound.GetClip("toucan_squawk");
        toucan.landAudio = Sound.GetClip("wings_flapping");
        return island;
    }

    /// <summary>Adds the island's food cupboard, which also contains a beach ball.</summary>
    public static WW_FoodBox AddIslandFood(this Island island)
    {
        var scene = island.Object.Scene;
        var ball = scene.AddItem(Toy.BeachBall(), isRound: true);
        ball.connectsToStud = false;
        ball.Add<AudioOnCollisionBall>();
        return island.AddFoodBox(Palette.Lagoon,
            scene.AddFood(Toy.Banana(), Palette.Honey),
            scene.AddFood(Toy.WatermelonSlice(), Palette.Poppy, servings: 2),
            scene.AddFood(Toy.Pineapple(), Palette.Honey),
            scene.AddFood(Toy.Coconut(), Palette.Cocoa),
            ball);
    }

    static void AddBeach(Island island)
    {
        island.AddScenery(Toy.Palm(), new(-5.1f, 0, 2.1f), scale: 1.75f).AddTapResponse(sound: "sfx_leaves_rustle");
        island.AddScenery(Toy.Palm(lean: -.9f), new(7, 0, 4.4f), scale: 1.9f).AddTapResponse(sound: "sfx_leaves_rustle");
        island.AddScenery(Toy.BeachHut(), new(5.3f, 0, 4.8f), scale: .85f).AddTapResponse(sound: "sfx_wood_knock");
        island.AddScenery(Toy.SailingBoat(), new(-6.5f, -.1f, 17), scale: .7f, yaw: 80).AddTapResponse(sound: "splash");
        island.AddScenery(Toy.Starfish(), new(.6f, 0, -1.5f)).AddTapResponse();
        island.AddScenery(Toy.SandCastle(), new(-6.2f, 0, -.2f), scale: .8f).AddTapResponse();
    }
}
