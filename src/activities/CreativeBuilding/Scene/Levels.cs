using Mobbi.CreativeBuilding.Models;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding;

/// <summary>The pages, in the order in which they are turned.</summary>
static class Levels
{
    static readonly Look astronaut = Folk.Mei with
    {
        Hat = Hat.Helmet, HatColour = Milk, Garment = Garment.Vest, Cloth = Milk, Trim = Carrot, Trousers = Milk, BareLegs = false, Badge = Badge.Rocket,
    };

    public static Level[] All { get; } =
    [
        new(Duck.Plan, Folk.Leo, "cat", Moods.Day, Backdrops.Grass, Palette.Sky, Boards.Water,
            (Toy.Windmill(), 7.4f, 13, -20, 1), (Toy.AppleTree(), -8.2f, 9, 0, 1.25f), (Toy.Fir(), 9.6f, 9.4f, 0, 1.1f), (Toy.Fir(), -5, 11.4f, 0, .9f),
            (Toy.Pond(11, 5), .6f, 6.2f, 0, 1), (Toy.RubberDuck(), -2.6f, 6.2f, 60, 1.5f), (Toy.RubberDuck(), 3.4f, 6.6f, -70, 1.1f), (Toy.RubberDuck(), 4.6f, 5.6f, -60, .9f),
            (Toy.Lily(), 1.2f, 5, 0, 1), (Toy.Sunflower(), -6.6f, 4, 0, 1), (Toy.Bush(), 7.6f, 5.6f, 0, 1.1f), (Toy.Flower(), 6.6f, 2, 0, 1.1f), (Toy.Flower(Milk), -6, 1.6f, 0, 1),
            (Toy.Tulip(), 7.5f, 1.2f, 0, 1), (Toy.Grass(), -7, .6f, 0, 1)),

        new(LittleHouse.Plan, Folk.Grandmother, "dog", Moods.Day, Backdrops.Grass, Lime, Boards.Garden,
            (Toy.TownHouse(Palette.Sky), -6.6f, 12, 12, 1), (Toy.TownHouse(Honey, Lagoon), 6.4f, 12.4f, -12, 1), (Toy.TreeHouse(), 0, 13, 0, .9f), (Toy.CherryTree(), -9.4f, 8, 0, 1.1f), (Toy.OrangeTree(), 9.6f, 8, 0, 1.1f),
            (Toy.Fence(), -7.2f, 5.6f, 0, 1), (Toy.Fence(), 3.2f, 5.6f, 0, 1), (Toy.Gate(), -2.2f, 5.6f, 0, 1), (Toy.Sunflower(), -8.2f, 3.4f, 0, 1), (Toy.Sunflower(2.5f), -7.3f, 3, 0, 1),
            (Toy.VegetableBed(), 7.4f, 3.4f, 0, .8f), (Toy.FlowerTub(), -6.2f, 1.2f, 0, 1), (Toy.PumpkinPlant(), 7, 1, 0, .9f)),

        new(Train.Plan, Folk.Farmer, "sheep", Moods.Day, Backdrops.Grass, Straw, Boards.Railway,
            (Toy.Barn(), -7.6f, 13.4f, 18, .9f), (Toy.StationHouse(), 3.6f, 11.6f, 0, .9f), (Toy.Poplar(), 9.8f, 11, 0, 1), (Toy.Poplar(), -2.2f, 12.4f, 0, .9f), (Toy.Track(28), 0, 7, 90, 1),
            (Toy.TrainEngine(Leaf), -2.4f, 7, -90, .9f), (Toy.Wagon(), 2.6f, 7, -90, .9f), (Toy.HayRoll(), -7.8f, 4, 30, .9f), (Toy.Signpost(Poppy, Honey), 7.2f, 4.2f, 0, 1), (Toy.Bush(), -9, 4.4f, 0, 1),
            (Toy.Barrier(), 6.4f, 1.6f, 180, .8f), (Toy.Flower(), -6.4f, 1, 0, 1)),

        new(Rocket.Plan, astronaut, "bear", Lights.Space, Backdrops.MoonDust, Night.Mix(Milk, .35f), Boards.LaunchPad,
            (Toy.Planet(), -7.8f, 17, 0, 1.6f), (Toy.Planet(Lagoon, Leaf, false), 10.4f, 18, 0, 1.2f), (Toy.Mountain(Night.Mix(Plum, .45f), 10, 6, false), -5, 14.2f, 0, 1), (Toy.Mountain(Night.Mix(Plum, .55f), 11, 7, false), 6.6f, 14, 0, 1),
            (Toy.Crater(), -6, 8, 0, 1.4f), (Toy.Crater(), 5.2f, 9, 0, 1.7f), (Toy.FlyingSaucer(), 7.4f, 5.6f, 160, .8f), (Toy.Rover(), -7.6f, 4.6f, 140, .75f), (Toy.Crater(), 1.2f, 5.6f, 0, .9f)),

        new(Ship.Plan, Folk.Pirate, "penguin", Moods.Beach, Backdrops.Sand, Palette.Sky, Boards.Sea,
            (Toy.Island(12, 4), 7.6f, 14, 0, 1), (Toy.Lighthouse(), -8, 12, 0, .95f), (Toy.Pond(29, 9), 0, 8.6f, 0, 1), (Toy.SailingBoat(), 4.6f, 9.4f, -60, .75f), (Toy.Palm(), 9.2f, 4.4f, 0, 1.05f), (Toy.Palm(-.6f), -9.4f, 4.2f, 0, .9f),
            (Toy.Parasol(), 7, 2.2f, 0, 1), (Toy.SandCastle(), -6.8f, 2, 10, .9f), (Toy.BeachBall(), 8.6f, .4f, 0, .8f), (Toy.Starfish(), -8, .4f, 20, 1)),

        new(FireEngine.Plan, Folk.FireFighter, "dog", Moods.Day, Backdrops.Grass, Milk.Mix(Night, .3f), Boards.Road,
            (Toy.FireStation(), -5.4f, 11.4f, 8, 1.05f), (Toy.TownHouse(Blossom), 1.4f, 12.6f, 0, 1), (Toy.TownHouse(Palette.Sky, Ocean), 5.2f, 12.6f, 0, 1), (Toy.Bakery(), 9, 11, -14, 1), (Toy.Car(Honey), 2.8f, 7, -90, .85f), (Toy.Bus(), -4.6f, 7.2f, -90, .8f),
            (Toy.LampPost(), -7.4f, 4.4f, 0, 1), (Toy.TrafficLight(), 7, 4, 0, 1), (Toy.Hydrant(), 6.3f, 1.4f, 0, 1.2f), (Toy.TrafficCone(), -6.2f, 1.2f, 0, 1.2f), (Toy.TrafficCone(), -7.2f, .6f, 0, 1.2f)),

        new(Castle.Plan, Folk.Queen, "horse", Lights.Sunset, Backdrops.Grass, Milk.Mix(Plum, .2f), Boards.Stones,
            (Toy.Mountain(), -7, 14.4f, 0, 1.1f), (Toy.Mountain(Lagoon, 9, 6), 7.2f, 14.6f, 0, 1.1f), (Toy.Fir(), -8.6f, 9, 0, 1.3f), (Toy.Fir(), -6.4f, 10, 0, 1.05f), (Toy.Fir(), 8.8f, 9, 0, 1.3f), (Toy.Fir(), 6.4f, 10.2f, 0, 1),
            (Toy.Bridge(), 0, 7.4f, 0, .9f), (Toy.Stone(), -7, 5, 0, 1.3f), (Toy.Bush(), 7.6f, 5.2f, 0, 1.2f), (Toy.Mushroom(), -6.6f, 1.6f, 0, 1), (Toy.Mushroom(Honey), -7.5f, 1, 0, .7f), (Toy.Tulip(Plum), 6.8f, 1.4f, 0, 1), (Toy.Tulip(), 7.6f, 1, 0, 1)),

        new(Dragon.Plan, Folk.Wizard, "rabbit", Lights.Wonder, Backdrops.Grass, Plum.Mix(Milk, .45f), Boards.Caves,
            (Toy.Rainbow(), 0, 16, 0, 1), (Toy.Volcano(), -7.8f, 14, 0, .95f), (Toy.Waterfall(), 7, 11.6f, -10, 1.2f), (Toy.Mushroom(), -7.6f, 7, 0, 2.3f), (Toy.Mushroom(Plum, Honey), 8.6f, 6, 0, 1.9f), (Toy.Mushroom(Honey), -5.4f, 6.4f, 0, 1.3f),
            (Toy.BroadLeaf(), -9, 3.6f, 0, 1), (Toy.Cactus(), 7.4f, 3, 0, 1), (Toy.Flower(Plum), -6.4f, 1.4f, 0, 1.1f), (Toy.Flower(Palette.Sky), 6.6f, 1.2f, 0, 1.1f)),
    ];
}
