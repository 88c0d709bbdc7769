using Mobbi.CreativeBuilding.Models;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>The first puzzles of the activity. Each page has its own landscape.</summary>
static class FirstPages
{
    public static Book Book => new("building", "ambience_meadow", new(Duck.Plan, Characters.Leo, "cat", static () =>
        [
            Sun, Prop.CreateInSky(Toy.Cloud(), 12, 7.6f, "cloud_puff", size: 1.3f),
            new(Toy.Windmill(), 10, 13, "windmill_creak", Yaw: -20), new(Toy.AppleTree(), -9.4f, 9, "leaves_rustle", Size: 1.25f),
            new(Toy.Pond(width: 11, depth: 5), .6f, 6.2f, "water_splash"),
            new(Toy.RubberDuck(), 4.8f, 5.6f, "rubber_duck_squeak", Yaw: -60),
            new(Toy.Sunflower(), -8.6f, 3, "birds_chirp"), new(Toy.Flower(), 7.9f, 1.6f, "flower", Size: 1.1f),
            new(Toy.Tulip(), 8.8f, 1, "flower"),
        ])
        {
            Land = new(Pattern.Grass(), Skyline.Trees()),
            BoardColour = Palette.Sky,
            DrawFront = BasePlates.AddWater,
        },
        new(LittleHouse.Plan, Characters.Grandmother, "dog", static () =>
        [
            Prop.CreateInSky(Toy.Rainbow(radius: 9), 9, 1, "sun_sparkle", size: 1.6f),
            new(Toy.CherryTree(), -9.5f, 8, "leaves_rustle", Size: 1.1f), new(Toy.OrangeTree(), 9.5f, 8, "leaves_rustle", Size: 1.1f),
            new(Toy.Fence(), -8.2f, 5.6f, "fence_knock"), new(Toy.Fence(), 4.2f, 5.6f, "fence_knock"),
            new(Toy.FlowerTub(), -8.4f, .8f, "flower"), new(Toy.PumpkinPlant(), 8.6f, .8f, "pumpkin_boing", Size: .9f),
        ])
        {
            Land = new(Pattern.Checks(new(0x8FCB5A), new(0x9FD668)) with { Gloss = .1f, Size = 2 },
                Skyline.Hills(new(0xB4DC8C), new(0xC8D8E8))),
            Lighting = LightingPresets.Morning,
        },
        new(Train.Plan, Characters.TrainDriver, "sheep", static () =>
        [
            new(Toy.Barn(), -10.5f, 13.4f, "rooster_crow", Size: .9f, Yaw: 18),
            new(Toy.StationHouse(), 11, 11.6f, "station_bell", Size: .9f),
            new(Toy.Track(length: 28), 0, 7, "rail_clank", Yaw: 90), new(Toy.HayRoll(), -8.8f, 3, "leaves_rustle", Size: .9f, Yaw: 30),
            new(Toy.Signpost(Poppy, Honey), 8.4f, 3, "wood_knock"),
        ])
        {
            Land = new(Pattern.Grass(new(0xB4C060), Carrot), Skyline.Trees(new(0xF0A040), new(0xD87860))),
            Lighting = LightingPresets.Golden,
            BoardColour = Straw,
            DrawFront = BasePlates.AddRailway,
        },
        new(Rocket.Plan, Characters.Astronaut, "bear", static () =>
        [
            Prop.CreateInSky(Toy.Moon(), -13.5f, 7, "moon_lullaby", size: 1.1f),
            Prop.CreateInSky(Toy.Planet(), 12.6f, 5.6f, "planet_hum", size: 1.5f),
            new(Toy.FlyingSaucer(), 9, 6.4f, "alien_hello", Size: .85f, Yaw: 160),
            new(Toy.Rover(), -9, 4.2f, "car_horn", Size: .8f, Yaw: 140),
        ])
        {
            Land = new(Pattern.Craters(new(0xB8B0D0)), Skyline.Hills(new(0x8880C0), new(0x585098)) with { Height = .6f }),
            Lighting = BookLighting.CreateMoonlit(LightingPresets.Space),
            Ambience = "ambience_space",
            BoardColour = Night.Mix(Milk, .35f),
            DrawFront = BasePlates.AddLaunchPad,
        },
        new(Ship.Plan, Characters.Captain, "penguin", static () =>
        [
            Prop.CreateInSky(Toy.Cloud(), 9, 7.6f, "cloud_puff", size: 1.5f),
            new(Toy.Lighthouse(), -10.4f, 9, "ship_horn", Size: .9f), new(Toy.RowingBoat(), 10.6f, 6, "wood_knock", Size: 1.1f, Yaw: 70),
            new(Toy.TreasureChest(), -8.8f, 1.6f, "lid_open"),
        ])
        {
            Land = new(Pattern.Boards(new(0xD8B088)) with { IsRotated = true }, Skyline.Sea()) { BackZ = 7 },
            Lighting = LightingPresets.Beach,
            Ambience = "ambience_beach",
            BoardColour = Palette.Sky,
            DrawFront = BasePlates.AddSea,
        },
        new(FireEngine.Plan, Characters.Firefighter, "dalmatian", static () =>
        [
            new(Toy.FireStation(), -12, 11.8f, "fire_bell", Size: .95f, Yaw: 8),
            new(Toy.TownHouse(Palette.Sky, Ocean), 10.5f, 12.8f, "door_knock"),
            new(Toy.TrafficLight(), 8.8f, 4, "traffic_beep"), new(Toy.Hydrant(), 8.2f, .8f, "hydrant_splash", Size: 1.2f),
            new(Toy.TrafficCone(), -8.3f, .8f, "cone_boing", Size: 1.2f),
        ])
        {
            Land = new(Pattern.Slabs(new(0xC8C0C8)), Skyline.Town(new(0xA8C4E8), new(0xC8DCF4))),
            Ambience = "ambience_city",
            BoardColour = Milk.Mix(Night, .3f),
            DrawFront = BasePlates.AddRoad,
        },
        new(Castle.Plan, Characters.Queen, "unicorn", static () =>
        [
            Prop.CreateInSky(Toy.Moon(), 11, 7.4f, "moon_lullaby", size: .9f),
            new(Toy.Fir(), -10, 8, "leaves_rustle", Size: 1.3f), new(Toy.Fir(), 10.2f, 8, "leaves_rustle", Size: 1.3f),
            new(Toy.Mushroom(), -8.2f, 1.4f, "mushroom_boing"), new(Toy.Tulip(Plum), 8.2f, 1.2f, "flower"),
        ])
        {
            Land = new(Pattern.Cobbles(new(0xC8B8D8)), Skyline.Mountains(new(0xA89CE0), new(0x8890D8))),
            Lighting = BookLighting.Sunset,
            Ambience = "ambience_evening",
            BoardColour = Milk.Mix(Plum, .2f),
            DrawFront = BasePlates.AddStones,
        },
        new(Dragon.Plan, Characters.Knight, "baby dinosaur", static () =>
        [
            new(Toy.Volcano(), -10.8f, 14, "volcano_bubbles", Size: .95f),
            new(Toy.Waterfall(), 10, 11.6f, "water_splash", Size: 1.2f, Yaw: -10),
            new(Toy.Mushroom(), -9, 5, "mushroom_boing", Size: 2.3f), new(Toy.Mushroom(Plum, Honey), 9.4f, 4, "mushroom_boing", Size: 1.9f),
        ])
        {
            Land = new(Pattern.Rock(new(0xB898C8), new(0xA888C0)), Skyline.Reef(new(0x68C0A8), new(0x88A8D8))),
            Lighting = BookLighting.Wonder,
            Ambience = "ambience_dream",
            BoardColour = Plum.Mix(Milk, .45f),
            DrawFront = BasePlates.AddCaves,
        });

    static Prop Sun => Prop.CreateInSky(Toy.Sun(), -11.5f, 7, "sun_sparkle");
}
