using Mobbi.CreativeBuilding.Models;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Default puzzle pack of the building activity, with a separate landscape for each page.</summary>
static class FirstPages
{
    public static Book Book => new("building", Ambience: "ambience_meadow",
        DuckPage, LittleHousePage, TrainPage, RocketPage, ShipPage, FireEnginePage, CastlePage, DragonPage);

    static Page DuckPage => new(Duck.Plan, Characters.Leo, Animal: "cat", static () =>
    [
        Sun,
        Prop.CreateInSky(Toy.Cloud(), x: 12, up: 7.6f, sound: "cloud_puff", size: 1.3f),
        new(Toy.Windmill(), X: 10, Z: 13, Sound: "windmill_creak", Yaw: -20),
        new(Toy.AppleTree(), X: -9.4f, Z: 9, Sound: "leaves_rustle", Scale: 1.25f),
        new(Toy.Pond(width: 11, depth: 5), X: .6f, Z: 6.2f, Sound: "water_splash"),
        new(Toy.RubberDuck(), X: 4.8f, Z: 5.6f, Sound: "rubber_duck_squeak", Yaw: -60),
        new(Toy.Sunflower(), X: -8.6f, Z: 3, Sound: "birds_chirp"),
        new(Toy.Flower(), X: 7.9f, Z: 1.6f, Sound: "flower", Scale: 1.1f),
        new(Toy.Tulip(), X: 8.8f, Z: 1, Sound: "flower"),
    ])
    {
        Land = new(Pattern.Grass(), Skyline.Trees()),
        BasePlateColour = Palette.Sky,
        DrawFront = WaterFronts.AddWater,
    };

    static Page LittleHousePage => new(LittleHouse.Plan, Characters.Grandmother, Animal: "dog", static () =>
    [
        Prop.CreateInSky(Toy.Rainbow(radius: 9), x: 9, up: 1, sound: "sun_sparkle", size: 1.6f),
        new(Toy.CherryTree(), X: -9.5f, Z: 8, Sound: "leaves_rustle", Scale: 1.1f),
        new(Toy.OrangeTree(), X: 9.5f, Z: 8, Sound: "leaves_rustle", Scale: 1.1f),
        new(Toy.Fence(), X: -8.2f, Z: 5.6f, Sound: "fence_knock"),
        new(Toy.Fence(), X: 4.2f, Z: 5.6f, Sound: "fence_knock"),
        new(Toy.FlowerTub(), X: -8.4f, Z: .8f, Sound: "flower"),
        new(Toy.PumpkinPlant(), X: 8.6f, Z: .8f, Sound: "pumpkin_boing", Scale: .9f),
    ])
    {
        Land =
            new(Pattern.Checks(new(0x8FCB5A), new(0x9FD668)) with { Gloss = .1f, Size = 2 }, Skyline.Hills(new(0xB4DC8C), new(0xC8D8E8))),
        Lighting = LightingPresets.Morning,
    };

    static Page TrainPage => new(Train.Plan, Characters.TrainDriver, Animal: "sheep", static () =>
    [
        new(Toy.Barn(), X: -10.5f, Z: 13.4f, Sound: "rooster_crow", Scale: .9f, Yaw: 18),
        new(Toy.StationHouse(), X: 11, Z: 11.6f, Sound: "station_bell", Scale: .9f),
        new(Toy.Track(length: 28), X: 0, Z: 7, Sound: "rail_clank", Yaw: 90),
        new(Toy.HayRoll(), X: -8.8f, Z: 3, Sound: "leaves_rustle", Scale: .9f, Yaw: 30),
        new(Toy.Signpost(Poppy, Honey), X: 8.4f, Z: 3, Sound: "wood_knock"),
    ])
    {
        Land = new(Pattern.Grass(new(0xB4C060), Carrot), Skyline.Trees(new(0xF0A040), new(0xD87860))),
        Lighting = LightingPresets.Golden,
        BasePlateColour = Straw,
        DrawFront = BasePlates.AddRailway,
    };

    static Page RocketPage => new(Rocket.Plan, Characters.Astronaut, Animal: "bear", static () =>
    [
        Prop.CreateInSky(Toy.Moon(), x: -13.5f, up: 7, sound: "moon_lullaby", size: 1.1f),
        Prop.CreateInSky(Toy.Planet(), x: 12.6f, up: 5.6f, sound: "planet_hum", size: 1.5f),
        new(Toy.FlyingSaucer(), X: 9, Z: 6.4f, Sound: "alien_hello", Scale: .85f, Yaw: 160),
        new(Toy.Rover(), X: -9, Z: 4.2f, Sound: "car_horn", Scale: .8f, Yaw: 140),
    ])
    {
        Land = new(Pattern.Craters(new(0xB8B0D0)), Skyline.Hills(new(0x8880C0), new(0x585098)) with { Height = .6f }),
        Lighting = BookLighting.CreateMoonlit(LightingPresets.Space),
        Ambience = "ambience_space",
        BasePlateColour = Night.Mix(Milk, .35f),
        DrawFront = BasePlates.AddLaunchPad,
    };

    static Page ShipPage => new(Ship.Plan, Characters.Captain, Animal: "penguin", static () =>
    [
        Prop.CreateInSky(Toy.Cloud(), x: 9, up: 7.6f, sound: "cloud_puff", size: 1.5f),
        new(Toy.Lighthouse(), X: -10.4f, Z: 9, Sound: "ship_horn", Scale: .9f),
        new(Toy.RowingBoat(), X: 10.6f, Z: 6, Sound: "wood_knock", Scale: 1.1f, Yaw: 70),
        new(Toy.TreasureChest(), X: -8.8f, Z: 1.6f, Sound: "lid_open"),
    ])
    {
        Land = new(Pattern.Boards(new(0xD8B088)) with { IsRotated = true }, Skyline.Sea()) { BackZ = 7 },
        Lighting = LightingPresets.Beach,
        Ambience = "ambience_beach",
        BasePlateColour = Palette.Sky,
        DrawFront = WaterFronts.AddSea,
    };

    static Page FireEnginePage => new(FireEngine.Plan, Characters.Firefighter, Animal: "dalmatian", static () =>
    [
        new(Toy.FireStation(), X: -12, Z: 11.8f, Sound: "fire_bell", Scale: .95f, Yaw: 8),
        new(Toy.TownHouse(Palette.Sky, Ocean), X: 10.5f, Z: 12.8f, Sound: "door_knock"),
        new(Toy.TrafficLight(), X: 8.8f, Z: 4, Sound: "traffic_beep"),
        new(Toy.Hydrant(), X: 8.2f, Z: .8f, Sound: "hydrant_splash", Scale: 1.2f),
        new(Toy.TrafficCone(), X: -8.3f, Z: .8f, Sound: "cone_boing", Scale: 1.2f),
    ])
    {
        Land = new(Pattern.Slabs(new(0xC8C0C8)), Skyline.Town(new(0xA8C4E8), new(0xC8DCF4))),
        Ambience = "ambience_city",
        BasePlateColour = Milk.Mix(Night, .3f),
        DrawFront = BasePlates.AddRoad,
    };

    static Page CastlePage => new(Castle.Plan, GoldenQueen, Animal: "unicorn", static () =>
    [
        Prop.CreateInSky(Toy.Moon(), x: 11, up: 7.4f, sound: "moon_lullaby", size: .9f),
        new(Toy.Fir(), X: -10, Z: 8, Sound: "leaves_rustle", Scale: 1.3f),
        new(Toy.Fir(), X: 10.2f, Z: 8, Sound: "leaves_rustle", Scale: 1.3f),
        new(Toy.Mushroom(), X: -8.2f, Z: 1.4f, Sound: "mushroom_boing"),
        new(Toy.Tulip(Plum), X: 8.2f, Z: 1.2f, Sound: "flower"),
    ])
    {
        Land = new(Pattern.Cobbles(new(0xC8B8D8)), Skyline.Mountains(new(0xA89CE0), new(0x8890D8))),
        Lighting = BookLighting.Sunset,
        Ambience = "ambience_evening",
        BasePlateColour = Leaf.Mix(Lime, .4f),
        DrawFront = BasePlates.AddStones,
    };

    static Page DragonPage => new(Dragon.Plan, Characters.Knight, Animal: "baby dinosaur", static () =>
    [
        new(Toy.Volcano(), X: -10.8f, Z: 14, Sound: "volcano_bubbles", Scale: .95f),
        new(Toy.Waterfall(), X: 10, Z: 11.6f, Sound: "water_splash", Scale: 1.2f, Yaw: -10),
        new(Toy.Mushroom(), X: -9, Z: 5, Sound: "mushroom_boing", Scale: 2.3f),
        new(Toy.Mushroom(Plum, Honey), X: 9.4f, Z: 4, Sound: "mushroom_boing", Scale: 1.9f),
    ])
    {
        Land = new(Pattern.Rock(new(0xB898C8), new(0xA888C0)), Skyline.Reef(new(0x68C0A8), new(0x88A8D8))),
        Lighting = BookLighting.Wonder,
        Ambience = "ambience_dream",
        BasePlateColour = Plum.Mix(Milk, .45f),
        DrawFront = BasePlates.AddCaves,
    };

    // A red gown would hide the red roof of the castle, which lies in front of it at first.
    static Appearance GoldenQueen => Characters.Queen with { ClothColour = Honey, TrimColour = Milk };

    static Prop Sun => Prop.CreateInSky(Toy.Sun(), x: -11.5f, up: 7, sound: "sun_sparkle");
}
