using Mobbi.CreativeBuilding.Models;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>The puzzles of the building game itself: a journey from the duck pond to the land of dragons.</summary>
static class FirstPages
{
    public static Book Book => new("building", "ambience_meadow",
        new(Duck.Plan, Folk.Leo, "cat", static () =>
        [
            .. Day(), new(Toy.Windmill(), 9.4f, 13, "windmill_creak", Yaw: -20), new(Toy.AppleTree(), -9.4f, 9, "leaves_rustle", 1.25f),
            new(Toy.Pond(11, 5), .6f, 6.2f, "water_splash"), new(Toy.RubberDuck(), 4.8f, 5.6f, "rubber_duck_squeak", Yaw: -60),
            new(Toy.Sunflower(), -8.6f, 3, "birds_chirp"), new(Toy.Flower(), 7.9f, 1.6f, "flower", 1.1f),
            new(Toy.Tulip(), 8.8f, 1, "flower"),
        ]) { Board = Palette.Sky, Front = Boards.Water },
        new(LittleHouse.Plan, Folk.Grandmother, "dog", static () =>
        [
            .. Day(), new(Toy.CherryTree(), -9.5f, 8, "leaves_rustle", 1.1f), new(Toy.OrangeTree(), 9.5f, 8, "leaves_rustle", 1.1f),
            new(Toy.Fence(), -8.2f, 5.6f, "fence_knock"), new(Toy.Fence(), 4.2f, 5.6f, "fence_knock"),
            new(Toy.FlowerTub(), -8.4f, .8f, "flower"), new(Toy.PumpkinPlant(), 8.6f, .8f, "pumpkin_boing", .9f),
        ]),
        new(Train.Plan, Folk.TrainDriver, "sheep", static () =>
        [
            .. Day(), new(Toy.Barn(), -10.5f, 13.4f, "rooster_crow", .9f, 18), new(Toy.StationHouse(), 11, 11.6f, "station_bell", .9f),
            new(Toy.Track(28), 0, 7, "rail_clank", Yaw: 90), new(Toy.HayRoll(), -8.8f, 3, "leaves_rustle", .9f, 30),
            new(Toy.Signpost(Poppy, Honey), 8.4f, 3, "wood_knock"),
        ]) { Board = Straw, Front = Boards.Railway },
        new(Rocket.Plan, Folk.Astronaut, "bear", static () =>
        [
            Prop.InSky(Toy.Moon(), -13.5f, 7, "moon_lullaby", 1.1f), Prop.InSky(Toy.Planet(), 12.6f, 5.6f, "planet_hum", 1.5f),
            new(Ridge(Night.Mix(Plum, .35f), 5.2f, 1.9f), 0, 16.6f, "stone_knock"),
            new(Ridge(Night.Mix(Plum, .6f), 3.6f, 3.2f), 0, 15, "stone_knock"),
            new(Toy.Crater(), -6, 8, "stone_knock", 1.4f), new(Toy.Crater(), 4.6f, 10, "stone_knock", 1.7f),
            new(Toy.FlyingSaucer(), 9, 6.4f, "alien_hello", .85f, 160), new(Toy.Rover(), -9, 4.2f, "car_horn", .8f, 140),
        ]) { Mood = Lights.Space, Board = Night.Mix(Milk, .35f), Front = Boards.LaunchPad },
        new(Ship.Plan, Folk.Captain, "penguin", static () =>
        [
            .. Day(), new(Toy.Wave(34, 1.2f, Ocean.Mix(Palette.Sky, .5f)), 0, 14, "water_splash"),
            new(Toy.Lighthouse(), -10, 12.4f, "ship_horn", .95f), new(Toy.Wave(32, .9f, Palette.Sky, 1), 0, 11.6f, "water_splash"),
            new(Toy.Wave(30, .7f, Palette.Sky.Mix(Milk, .3f), 2), 0, 8.6f, "water_splash"),
            new(Toy.Palm(), 9.6f, 4.6f, "palm_rustle", 1.05f),
            new(Toy.SandCastle(), -8.6f, 3, "castle_trumpet", .9f, 10), new(Toy.BeachBall(), 8.6f, .2f, "ball_bounce", .8f),
        ]) { Mood = Moods.Beach, Board = Palette.Sky, Front = Boards.Sea },
        new(FireEngine.Plan, Folk.Firefighter, "dalmatian", static () =>
        [
            .. Day(), new(Toy.FireStation(), -12, 11.8f, "fire_bell", .95f, 8),
            new(Toy.TownHouse(Palette.Sky, Ocean), 10.5f, 12.8f, "door_knock"),
            new(Toy.TrafficLight(), 8.8f, 4, "traffic_beep"), new(Toy.Hydrant(), 8.2f, .8f, "hydrant_splash", 1.2f),
            new(Toy.TrafficCone(), -8.3f, .8f, "cone_boing", 1.2f),
        ]) { Board = Milk.Mix(Night, .3f), Front = Boards.Road },
        new(Castle.Plan, Folk.Queen, "unicorn", static () =>
        [
            .. Day(), new(Toy.Mountain(), -10, 14.4f, "stone_knock", 1.1f),
            new(Toy.Mountain(Lagoon, 9, 6), 10.2f, 14.6f, "stone_knock", 1.1f),
            new(Toy.Fir(), -10, 8, "leaves_rustle", 1.3f), new(Toy.Fir(), 10.2f, 8, "leaves_rustle", 1.3f),
            new(Toy.Mushroom(), -8.2f, 1.4f, "mushroom_boing"), new(Toy.Tulip(Plum), 8.2f, 1.2f, "flower"),
        ]) { Mood = Lights.Sunset, Board = Milk.Mix(Plum, .2f), Front = Boards.Stones },
        new(Dragon.Plan, Folk.Knight, "baby dinosaur", static () =>
        [
            .. Day(), new(Toy.Volcano(), -10.8f, 14, "volcano_bubbles", .95f), new(Toy.Waterfall(), 10, 11.6f, "water_splash", 1.2f, -10),
            new(Toy.Mushroom(), -9, 5, "mushroom_boing", 2.3f), new(Toy.Mushroom(Plum, Honey), 9.4f, 4, "mushroom_boing", 1.9f),
        ]) { Mood = Lights.Wonder, Board = Plum.Mix(Milk, .45f), Front = Boards.Caves })
    {
        Backdrop = new PavedLand(Backdrops.Grass, Backdrops.Grass, Backdrops.Grass, Backdrops.MoonDust, Backdrops.Sand, Backdrops.Grass,
            Backdrops.Grass, Backdrops.Grass),
    };

    static Prop[] Day() => [Prop.InSky(Toy.Sun(), -11.5f, 7, "sun_sparkle"), Prop.InSky(Toy.Cloud(), 12, 7.6f, "cloud_puff", 1.3f)];

    /// <summary>A sawn ridge that hides the land behind it.</summary>
    static Toy Ridge(Colour colour, float high, float start) => new()
    {
        Name = "Ridge",
        Role = Role.Backdrop,
        Solids = [],
        Model = Model.Of(b => b.In(colour.Shine(.15f)).Hills(new(40, high, 1.3f, 5, start), -34, 34)),
    };
}
