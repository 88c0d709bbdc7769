using Mobbi.CreativeBuilding.Models;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding;

/// <summary>The pages, in the order in which they are turned.</summary>
static class Levels
{
    static (Toy, float, float, float, string)[] Day() => Day(sun: -13.5f);

    static (Toy, float, float, float, string)[] Day(float sun) =>
        [(Toy.Sun(), sun, 7.8f, 1, "sun_sparkle"), (Toy.Cloud(), 13, 8.2f, 1.3f, "cloud_puff"),
            (Toy.Cloud(1), sun + 11, 8, .9f, "cloud_puff")];

    static (Toy, float, float, float, string)[] Starry() =>
    [
        (Toy.Moon(), -13.5f, 7, 1.1f, "moon_lullaby"), (Toy.Planet(), 12.6f, 5.6f, 1.5f, "planet_hum"),
        (Toy.Planet(Lagoon, Leaf, false), -22, 8.4f, .9f, "planet_hum"), (Toy.Star(Milk, false), -7.6f, 8.4f, .3f, "star_ping"),
        (Toy.Star(Milk, false), -2.4f, 7.2f, .24f, "star_ping"), (Toy.Star(Milk, false), 3.4f, 8.9f, .34f, "star_ping"),
        (Toy.Star(Milk, false), 8, 7.4f, .26f, "star_ping"), (Toy.Star(Milk, false), 19.4f, 8.6f, .3f, "star_ping"),
        (Toy.Star(Milk, false), -18, 5.4f, .26f, "star_ping"),
    ];

    public static Level[] All { get; } =
    [
        new(Duck.Plan, Folk.Leo, "cat", Moods.Day, Backdrops.Grass, Palette.Sky, Boards.Water, Day, () =>
        [
            (Toy.Windmill(), 7.4f, 13, -20, 1, "windmill_creak"), (Toy.AppleTree(), -8.4f, 9, 0, 1.25f, "leaves_rustle"),
            (Toy.Fir(), 9.8f, 9.4f, 0, 1.1f, "leaves_rustle"), (Toy.Fir(), -5, 11.4f, 0, .9f, "leaves_rustle"),
            (Toy.Pond(11, 5), .6f, 6.2f, 0, 1, "water_splash"), (Toy.RubberDuck(), -2.6f, 6.2f, 60, 1.6f, "rubber_duck_squeak"),
            (Toy.RubberDuck(), 3.4f, 6.6f, -70, 1.2f, "rubber_duck_squeak"), (Toy.RubberDuck(), 4.8f, 5.6f, -60, 1, "rubber_duck_squeak"),
            (Toy.Lily(), 1.2f, 5, 0, 1, "bubble_pop"), (Toy.Sunflower(), -8, 4, 0, 1, "birds_chirp"),
            (Toy.Bush(), 8.6f, 5.6f, 0, 1.1f, "leaves_rustle"), (Toy.Flower(), 7.5f, 1.6f, 0, 1.1f, "flower"),
            (Toy.Tulip(), 8.4f, 1, 0, 1, "flower"), (Toy.Flower(Milk), -7.6f, 1, 0, 1, "flower")
        ]),

        new(LittleHouse.Plan, Folk.Grandmother, "dog", Moods.Day, Backdrops.Grass, Lime, Boards.Garden, Day, () =>
        [
            (Toy.TownHouse(Palette.Sky), -6.6f, 12, 12, 1, "door_knock"), (Toy.TownHouse(Honey, Lagoon), 6.4f, 12.4f, -12, 1, "door_knock"),
            (Toy.TreeHouse(), 0, 13, 0, .9f, "tree_swing"), (Toy.CherryTree(), -10, 8, 0, 1.1f, "leaves_rustle"),
            (Toy.OrangeTree(), 10, 8, 0, 1.1f, "leaves_rustle"), (Toy.Fence(), -7.2f, 5.6f, 0, 1, "fence_knock"),
            (Toy.Fence(), 3.2f, 5.6f, 0, 1, "fence_knock"), (Toy.Gate(), -2.2f, 5.6f, 0, 1, "gate_creak"),
            (Toy.Sunflower(), -8.8f, 3.4f, 0, 1, "birds_chirp"), (Toy.Sunflower(2.5f), -7.9f, 3, 0, 1, "birds_chirp"),
            (Toy.VegetableBed(), 8.6f, 3.4f, 0, .8f, "carrot_plop"), (Toy.FlowerTub(), -7.8f, .8f, 0, 1, "flower"),
            (Toy.PumpkinPlant(), 8.2f, .8f, 0, .9f, "pumpkin_boing")
        ]),

        new(Train.Plan, Folk.TrainDriver, "sheep", Moods.Day, Backdrops.Grass, Straw, Boards.Railway, static () => Day(sun: -3), () =>
        [
            (Toy.Barn(), -7.6f, 13.4f, 18, .9f, "rooster_crow"), (Toy.StationHouse(), 3.6f, 11.6f, 0, .9f, "station_bell"),
            (Toy.Poplar(), 9.8f, 11, 0, 1, "leaves_rustle"), (Toy.Poplar(), -2.2f, 12.4f, 0, .9f, "leaves_rustle"),
            (Toy.Track(28), 0, 7, 90, 1, "rail_clank"), (Toy.TrainEngine(Leaf), -2.4f, 7, -90, .9f, "train_whistle"),
            (Toy.Wagon(), 2.6f, 7, -90, .9f, "rail_clank"), (Toy.HayRoll(), -8.6f, 4, 30, .9f, "leaves_rustle"),
            (Toy.Signpost(Poppy, Honey), 7.8f, 4.2f, 0, 1, "wood_knock"), (Toy.Barrier(), 7.8f, 1, 180, .7f, "station_bell"),
            (Toy.Flower(), -7.6f, .8f, 0, 1, "flower")
        ]),

        new(Rocket.Plan, Folk.Astronaut, "bear", Lights.Space, Backdrops.MoonDust, Night.Mix(Milk, .35f), Boards.LaunchPad, Starry, () =>
        [
            (Ridge(Night.Mix(Plum, .35f), 5.2f, 1.9f), 0, 16.6f, 0, 1, "stone_knock"),
            (Ridge(Night.Mix(Plum, .6f), 3.6f, 3.2f), 0, 15, 0, 1, "stone_knock"), (Toy.Crater(), -6, 8, 0, 1.4f, "stone_knock"),
            (Toy.Crater(), 4.6f, 10, 0, 1.7f, "stone_knock"), (Toy.Shuttle(), -5.4f, 12, 150, .8f, "rocket_start"),
            (Toy.FlyingSaucer(), 7.6f, 6.4f, 160, .85f, "alien_hello"), (Toy.Rover(), -8.4f, 4.2f, 140, .8f, "car_horn"),
            (Toy.Crater(), 1.2f, 5.6f, 0, .9f, "stone_knock")
        ]),

        new(Ship.Plan, Folk.Captain, "penguin", Moods.Beach, Backdrops.Sand, Palette.Sky, Boards.Sea, static () => Day(sun: -4), () =>
        [
            (Toy.Island(12, 4), 7.6f, 15.5f, 0, 1, "seagull"),
            (Toy.Wave(34, 1.2f, Ocean.Mix(Palette.Sky, .5f)), 0, 14, 0, 1, "water_splash"),
            (Toy.Lighthouse(), -8.2f, 12.4f, 0, .95f, "ship_horn"), (Toy.Wave(32, .9f, Palette.Sky, 1), 0, 11.6f, 0, 1, "water_splash"),
            (Toy.SailingBoat(), 4.2f, 10.4f, -60, .85f, "boat_bell"),
            (Toy.Wave(30, .7f, Palette.Sky.Mix(Milk, .3f), 2), 0, 8.6f, 0, 1, "water_splash"),
            (Toy.Palm(), 9.6f, 4.6f, 0, 1.05f, "palm_rustle"), (Toy.Palm(-.6f), -9.6f, 4.4f, 0, .9f, "palm_rustle"),
            (Toy.Parasol(), 7.6f, 3, 0, 1, "parasol_open"), (Toy.SandCastle(), -7.6f, 3, 10, .9f, "castle_trumpet"),
            (Toy.BeachBall(), 8.6f, .2f, 0, .8f, "ball_bounce"), (Toy.Starfish(), -8, .4f, 20, 1, "star_ping")
        ]),

        new(FireEngine.Plan, Folk.Firefighter, "dog", Moods.Day, Backdrops.Grass, Milk.Mix(Night, .3f), Boards.Road,
            static () => Day(sun: -15), () =>
        [
            (Toy.FireStation(), -5.4f, 11.8f, 8, .95f, "fire_bell"), (Toy.TownHouse(Blossom), 1.2f, 12.8f, 0, 1, "door_knock"),
            (Toy.TownHouse(Palette.Sky, Ocean), 5, 12.8f, 0, 1, "door_knock"), (Toy.Bakery(), 9, 11, -14, 1, "shop_bell"),
            (Toy.Car(Honey), 2.8f, 7.4f, -90, .85f, "car_horn"), (Toy.Bus(Lagoon), -4.6f, 7.6f, -90, .8f, "bus_horn"),
            (Toy.LampPost(), -8.2f, 4.4f, 0, 1, "lamp_ping"), (Toy.TrafficLight(), 8, 4, 0, 1, "traffic_beep"),
            (Toy.Hydrant(), 7.8f, .8f, 0, 1.2f, "hydrant_splash"), (Toy.TrafficCone(), -7.5f, 1, 0, 1.2f, "cone_boing"),
            (Toy.TrafficCone(), -8.5f, .6f, 0, 1.2f, "cone_boing")
        ]),

        new(Castle.Plan, Folk.Queen, "unicorn", Lights.Sunset, Backdrops.Grass, Milk.Mix(Plum, .2f), Boards.Stones, Day, () =>
        [
            (Toy.Mountain(), -7, 14.4f, 0, 1.1f, "stone_knock"), (Toy.Mountain(Lagoon, 9, 6), 7.2f, 14.6f, 0, 1.1f, "stone_knock"),
            (Toy.Fir(), -9, 9, 0, 1.3f, "leaves_rustle"), (Toy.Fir(), -6.4f, 10, 0, 1.05f, "leaves_rustle"),
            (Toy.Fir(), 9.2f, 9, 0, 1.3f, "leaves_rustle"), (Toy.Fir(), 6.4f, 10.2f, 0, 1, "leaves_rustle"),
            (Toy.Bridge(), 0, 7.4f, 0, .9f, "stone_knock"), (Toy.Stone(), -8.4f, 5, 0, 1.3f, "stone_knock"),
            (Toy.Bush(), 8.6f, 5.2f, 0, 1.2f, "leaves_rustle"), (Toy.Mushroom(), -7.6f, 1.4f, 0, 1, "mushroom_boing"),
            (Toy.Mushroom(Honey), -8.5f, .8f, 0, .7f, "mushroom_boing"), (Toy.Tulip(Plum), 7.7f, 1.2f, 0, 1, "flower"),
            (Toy.Tulip(), 8.5f, .8f, 0, 1, "flower")
        ]),

        new(Dragon.Plan, Folk.Knight, "baby dinosaur", Lights.Wonder, Backdrops.Grass, Plum.Mix(Milk, .45f), Boards.Caves, Day, () =>
        [
            (Toy.Rainbow(), 0, 16, 0, 1, "rainbow"), (Toy.Volcano(), -7.8f, 14, 0, .95f, "volcano_bubbles"),
            (Toy.Waterfall(), 7, 11.6f, -10, 1.2f, "water_splash"), (Toy.Mushroom(), -8.4f, 7, 0, 2.3f, "mushroom_boing"),
            (Toy.Mushroom(Plum, Honey), 9.4f, 6, 0, 1.9f, "mushroom_boing"), (Toy.Mushroom(Honey), -5.4f, 6.4f, 0, 1.3f, "mushroom_boing"),
            (Toy.BroadLeaf(), -9.4f, 3.6f, 0, 1, "leaves_rustle"), (Toy.Cactus(), 8.4f, 3, 0, 1, "cactus_boing"),
            (Toy.Flower(Plum), -7.7f, 1, 0, 1.1f, "flower"), (Toy.Flower(Palette.Sky), 7.7f, .8f, 0, 1.1f, "flower")
        ]),
    ];

    /// <summary>A sawn ridge that hides the land behind it.</summary>
    static Toy Ridge(Colour colour, float high, float start) => new()
    {
        Name = "Ridge", Role = Role.Backdrop, Solids = [],
        Model = Model.Of(b => { b.Paint = colour.Shine(.15f); b.Hills(new(40, high, 1.3f, 5, start), -34, 34); }),
    };
}
