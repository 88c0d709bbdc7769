using Mobbi.Cars;
using static Mobbi.Cars.CarSelector;
using static Mobbi.MobbiIAPProductID;
using static Toybox.MenuPictures.Land;

namespace Toybox.MenuPictures;

/// <summary>Vignettes of all activities.</summary>
static class Vignettes
{
    // Rotation of characters, which face the viewer, in degrees.
    const float FacingYaw = 180;

    // Rotation of vehicles, which drive past the viewer, in degrees.
    const float DrivingYaw = 118;

    public static readonly IReadOnlyList<Vignette> All =
    [
        new(NumberTrain, Meadow, new(Toy.TrainEngine(Palette.Ocean, Palette.Honey), -.6f, .6f, DrivingYaw, 3.4f),
            new(Toy.NumberBlock(1, Palette.Poppy), -1.9f, -1.9f, 8, .85f), new(Toy.NumberBlock(2, Palette.Ocean), -.85f, -2, -5, .85f),
            new(Toy.NumberBlock(3, Palette.Leaf), .2f, -1.9f, 6, .85f),
            new(Toy.Person(Characters.Mei), 2.2f, -2, 190, 1.9f, Animation: "Wave")),
        new(WorldAnimals, Meadow, new(Toy.Animal("elephant"), -1.3f, 1, 205, 3.4f), new(Toy.Animal("lion"), 1.6f, -1.6f, 165, 2.2f),
            new(Toy.Animal("giraffe"), 2, 4, 160, 5)),
        new(RescueAdventure, Street, new(Toy.PoliceCar(), -.2f, -1, DrivingYaw, 2.5f), new(Toy.PoliceStation(), 0, 4.4f, 0, 4.6f)),
        new(WinterHoliday, Snow, new(Toy.Snowman(), -1.2f, -.6f, 0, 4.2f),
            new(Toy.Person(Characters.WinterChild), 1.4f, -1.8f, 195, 2.7f, Animation: "Cheer"), new(Toy.SnowFir(), 2.5f, 4, 0, 4.4f),
            new(Toy.Present(), 2.6f, -2.4f, 12, 1.1f)),
        new(UnderTheSea, SeaBed, new(Toy.Submarine(), -.2f, 0, 100, 3.2f, 1.3f), new(Toy.BranchCoral(), -2.7f, -1.6f, 0, 1.8f),
            new(Toy.Animal("fish"), 2, -2.4f, 120, 1, 1)),
        new(CreativeBuilding, Meadow, new(Tower, -1.1f, .6f, 14, 4.2f),
            new(Toy.Person(Characters.Builder), 1.9f, -1.4f, 195, 2.5f, Animation: "Cheer")),
        new(PlayHouse, Meadow, new(Toy.House(Palette.Sky, Palette.Poppy), -.2f, 2.4f, 0, 4.3f),
            new(Toy.Person(Characters.Amara), 1.9f, -2, 190, 2.1f, Animation: "Wave"), new(Toy.Animal("pug"), -2, -2, 165, 1.4f)),
        new(ConstructionSite, Meadow, new(Toy.Digger(), -.3f, .4f, DrivingYaw, 3.7f),
        new(Toy.Person(Characters.Builder), 2.2f, -2.2f, 190, 2)),
        new(FoodFun, Street, new(Toy.PizzaShop(), 0, 3, 0, 5), new(Toy.Person(Characters.Cook), -1.1f, -2, 172, 2.4f, Animation: "Wave"),
            new(Toy.Animal("dog"), 1.5f, -2.2f, 195, 1.6f)),
        new(AirplaneAdventures, Meadow, new(Toy.Plane(), 0, 0, 118, 2.5f, 2.1f), new(Toy.AirportTower(), 2.6f, 6, 0, 5)),
        new(Farm, Meadow, new(Toy.Barn(), 0, 4.5f, 0, 5), new(Toy.Animal("cow"), -1.3f, -1, 160, 2.5f),
            new(Toy.Animal("chicken"), 1.7f, -2.2f, 205, 1.4f)),
        new(SpaceExplorers, Space, new(Toy.Rover(), -.5f, 0, DrivingYaw, 3.2f), new(Toy.Planet(), 2, 14, 0, 2.4f, 4.4f),
            new(Toy.Person(Characters.Ravi), 2, -2, 195, 2, Animation: "Wave")),
        new(FamilyCamping, Dusk, new(Toy.Tent(), -.6f, 1.6f, 10, 3.9f), new(Toy.Campfire(), 1.7f, -1.8f, 0, 1.9f),
            new(Toy.Fir(), 2.9f, 5, 0, 5)),
        new(Cars, Street, new(new Car(BaseType.Big_1_White, TopType.RaceCar_Red), -.45f, -.2f, DrivingYaw, 2.75f),
            new(Toy.RoundPerson(Characters.RacingDriver), 2.3f, 1.4f, 200, 3.1f, Animation: "Cheer")),
        new(AmusementPark, Meadow, new(Toy.FerrisWheel(), 0, 3.5f, 0, 5.3f),
            new(Toy.Person(Characters.Zuri), -1.8f, -2.4f, 170, 1.9f, Animation: "Cheer"),
            new(Toy.Person(Characters.Leo), 1.8f, -2.4f, 190, 1.9f, Animation: "Wave")),
        new(FireRescue, Street, new(Mobbi.FireRescue.FireRescueSet.Engine, .6f, 0, -DrivingYaw, 2.8f),
            new(Toy.Person(Characters.Pibbet), -2.05f, -2.8f, 165, 2.1f, Animation: "Cheer")),
        new(SummerAdventure, Meadow, new(Toy.JungleTree(), -1.6f, 2, 0, 5.2f),
            new(Toy.Animal("monkey"), 1.1f, -1, 190, 3.1f, Animation: "Happy"), new(Toy.Animal("toucan"), -1.5f, -2.4f, 150, 1.7f)),
        new(RecycleAndGo, Street, new(Toy.RubbishLorry(Palette.Carrot, Palette.Milk), .3f, 3.6f, DrivingYaw, 3.9f),
            new(Mobbi.RecycleAndGo.RecycleAndGoSet.Bin, -.9f, -1.2f, -6, 3.7f),
            new(Mobbi.RecycleAndGo.RecycleAndGoSet.Bag, 1.7f, -2.2f, 0, 1.7f)),
        new(DoctorDoctor, Street, new(Toy.Hospital(), 0, 4.4f, 0, 5),
            new(Toy.Person(Characters.Wennet), -1.3f, -2.2f, 165, 2.6f, Animation: "Wave"),
            new(Toy.Person(Characters.Harlo), 1.4f, -2.3f, 195, 2.1f), new(Toy.DoctorsBag(), .1f, -3, 10, .9f)),
        new(OnTheRoad, Meadow, new(Mobbi.OnTheRoad.OnTheRoadSet.Car, -.1f, 0, DrivingYaw, 2.6f),
            new(Toy.Signpost(Palette.Honey, Palette.Poppy), 2.5f, 2.4f, 0, 3.7f), new(Toy.Cactus(), -2.7f, 3.4f, 0, 3)),
        new(MarketFair, Meadow, new(Mobbi.MarketFair.MarketFairSet.Carrot, -1.5f, 0, 172, 4.6f),
            new(Mobbi.MarketFair.MarketFairSet.Strawberry, 1.15f, -.8f, 190, 3.1f), new(Toy.Rosette(), 2.3f, -2.2f, 8, 1.3f)),
        new(Treehouse, Meadow, new(Toy.TreeHouse(), 0, 1.6f, 0, 5.2f), new(Toy.Animal("squirrel"), 2, -2.4f, 160, 1.5f)),
        new(SchoolDays, Street, new(Toy.SchoolBus(), 0, -.2f, DrivingYaw, 2.7f), new(Toy.School(), 0, 6, 0, 4.6f)),
        new(HomeSweetHome, Dusk, new(Toy.TownHouse(Palette.Honey), -.6f, 2, 0, 5.2f),
            new(Toy.Person(Characters.Grandmother), 2, -1.8f, 195, 2.2f), new(Toy.Animal("dog"), -1.6f, -2.4f, 165, 1.4f)),
        new(FestiveFun, Room, new(Toy.FestiveTree(), -1.3f, 1.6f, 0, 4.6f),
            new(Toy.Person(Characters.Leo), 1.2f, -1.6f, 192, 2.9f, Animation: "Cheer"),
            new(Toy.Present(Palette.Poppy, Palette.Honey), -2.2f, -1, 14, 1.3f),
            new(Toy.Present(Palette.Ocean, Palette.Milk), -.5f, -1.6f, -10, .9f)),
        new(AllTheFeelings, Meadow, new(Toy.Person(Characters.Layla), -1.5f, -1, 172, 3.3f, Animation: "Cheer"),
            new(Toy.Person(Characters.Otto), 1.5f, -1, 188, 3.3f, Animation: "Wave")),
        new(HomeDecorating, Room, new(Mobbi.HomeDecorating.HomeDecoratingSet.PaintedWall, -.3f, 2.4f, 0, 4.6f),
            new(Toy.Person(Characters.Wrenna), -1.2f, -1.4f, 168, 2.9f, Animation: "Wave"),
            new(Toy.Mixer(Palette.Poppy, Palette.Milk), 1.5f, -1.6f, -62, 2)),
        new(BeeKeeping, Meadow, new(Toy.Hive(), -1, 0, 0, 3.9f), new(Toy.Animal("bee"), 1.6f, -2, 205, 1.5f, 2.3f),
            new(Toy.Sunflower(), 2.5f, 2, 0, 4)),
        new(AnimalNurturing, Room,
            new(Mobbi.AnimalNurturing.AnimalNurturingSet.CreatePet(Mobbi.AnimalNurturing.PetType.Elephant), -.9f, .2f, 176, 4.1f),
            new(Mobbi.AnimalNurturing.AnimalNurturingSet.CreatePet(Mobbi.AnimalNurturing.PetType.Cat), 1.7f, -1.4f, 192, 3,
            Animation: "Wave")),
        new(SoundsOfSummer, Shore, new(Toy.BeachHut(), 1.9f, 3, 0, 4.6f),
            new(Toy.Person(Characters.Singh), -.7f, -1, 175, 3, Animation: "PlayGuitar")),
        new(AlienWorlds, Space, new(Toy.FlyingSaucer(), 1.7f, 8, 0, 2, 3.2f),
            new(Toy.Animal("alien"), -.7f, -1.4f, 172, 3.7f, Animation: "Happy"), new(Toy.Animal("red alien"), 1.9f, -1, 200, 2.3f)),
        new(VetVisit, Street, new(Toy.House(new(0xE27F66), Palette.Sky, Palette.Milk), .2f, 4.6f, 0, 4.6f),
            new(Toy.Person(Characters.Vet), 1.5f, -1.6f, 195, 2.5f, Animation: "Wave"),
            new(Toy.Animal("panda"), -.9f, -2.6f, 168, 2.5f, Animation: "Happy"), new(Toy.Bone(), .6f, -3, 25, .5f)),
        new(SpringChicks, Meadow, new(Mobbi.SpringChicks.SpringChicksSet.Hatching, -.5f, -.8f, 170, 3),
            new(Toy.Tulip(), 2.1f, -1, 0, 1.9f), new(Toy.Tulip(Palette.Honey), -2.6f, -1.6f, 0, 1.5f),
            new(Toy.CherryTree(), 2.5f, 4, 0, 4.8f)),
        new(TrainSetGo, Meadow, new(Toy.TrainEngine(), -.3f, 0, DrivingYaw, 3.7f), new(Toy.Tunnel(), 2.4f, 7, 0, 4)),
        new(RaceOn, Street, new(Mobbi.RaceOn.RaceOnSet.Car, -.15f, .3f, 138, 2.9f),
            new(Mobbi.RaceOn.RaceOnSet.FinishArch, 0, 3.4f, 0, 5.4f)),

        Pack(Puzzle_Numbers, "Three"),
        Pack(Puzzle_Summer, "Ice cream", height: 4.9f),
        Pack(Puzzle_Animals, "Cat"),
        Pack(Puzzle_Cakes, "Cupcake"),
        Pack(Puzzle_Winter, "Snowman"),
        Pack(Puzzle_Rainbows, "Rainbow", height: 3.1f),
        Pack(Puzzle_Spring, "Chick"),
        Pack(Puzzle_Bath, "Rubber duck", height: 3.9f),
        Pack(Puzzle_Seaside, "Crab", height: 3.1f),
        Pack(Puzzle_Wild, "Lion"),
        Pack(Puzzle_Boo, "Pumpkin", height: 4f),
        Pack(Puzzle_NorthPole, "Reindeer"),
    ];

    const float Height = .9f;

    static Vignette Pack(MobbiIAPProductID pack, string model, float height = 4.5f)
    {
        var (toy, land, light) = Mobbi.CreativeBuilding.CreativeBuildingSet.GetModel(pack, model);
        return new(pack, Custom, new Prop(toy, 0, 1, 12, height)) { CustomBackdrop = (land, light) };
    }

    static Toy Tower => new()
    {
        Name = "Tower",
        Model = Model.Create(static mesh =>
        {
            (Colour Colour, int Pegs, float X)[] bricks =
                [(Palette.Ocean, 4, 0), (Palette.Honey, 3, .4f), (Palette.Poppy, 2, 0), (Palette.Leaf, 2, -.4f)];
            for (int i = 0; i < bricks.Length; i++)
                using (mesh.PushTransform(bricks[i].X, i * Height, 0))
                {
                    mesh.Paint = bricks[i].Colour;
                    mesh.AddBrick(bricks[i].Pegs, 2, Height);
                }
        }),
    };
}
