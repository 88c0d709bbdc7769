using Mobbi.Cars;
using static Mobbi.AnimalNurturing.AnimalNurturingSet;
using static Mobbi.Cars.CarSelector;
using static Mobbi.MobbiIAPProductID;
using static Toybox.MenuPictures.Land;
using PetType = Mobbi.AnimalNurturing.PetType;

namespace Toybox.MenuPictures;

/// <summary>Vignettes of all activities: descriptions of the small scenes from which the menu pictures are rendered.</summary>
static class Vignettes
{
    // Rotation at which vehicles are shown from the side, in degrees.
    const float DrivingYaw = 118;

    public static readonly IReadOnlyList<Vignette> All =
    [
        new(NumberTrain, Meadow,
            new(Toy.TrainEngine(Palette.Ocean, Palette.Honey), X: -.6f, Z: .6f, Yaw: DrivingYaw, Height: 3.4f),
            new(Toy.NumberBlock(number: 1, Palette.Poppy), X: -1.9f, Z: -1.9f, Yaw: 8, Height: .85f),
            new(Toy.NumberBlock(number: 2, Palette.Ocean), X: -.85f, Z: -2, Yaw: -5, Height: .85f),
            new(Toy.NumberBlock(number: 3, Palette.Leaf), X: .2f, Z: -1.9f, Yaw: 6, Height: .85f),
            new(Toy.Person(Characters.Mei), X: 2.2f, Z: -2, Yaw: 190, Height: 1.9f, Animation: "Wave")),
        new(WorldAnimals, Meadow,
            new(Toy.Animal("elephant"), X: -1.3f, Z: 1, Yaw: 205, Height: 3.4f),
            new(Toy.Animal("lion"), X: 1.6f, Z: -1.6f, Yaw: 165, Height: 2.2f),
            new(Toy.Animal("giraffe"), X: 2, Z: 4, Yaw: 160, Height: 5)),
        new(RescueAdventure, Street,
            new(Toy.PoliceCar(), X: -.2f, Z: -1, Yaw: DrivingYaw, Height: 2.5f),
            new(Toy.PoliceStation(), X: 0, Z: 4.4f, Yaw: 0, Height: 4.6f)),
        new(WinterHoliday, Snow,
            new(Toy.Snowman(), X: -1.2f, Z: -.6f, Yaw: 0, Height: 4.2f),
            new(Toy.Person(Characters.WinterChild), X: 1.4f, Z: -1.8f, Yaw: 195, Height: 2.7f, Animation: "Cheer"),
            new(Toy.SnowFir(), X: 2.5f, Z: 4, Yaw: 0, Height: 4.4f),
            new(Toy.Present(), X: 2.6f, Z: -2.4f, Yaw: 12, Height: 1.1f)),
        new(UnderTheSea, SeaBed,
            new(Toy.Submarine(), X: -.2f, Z: 0, Yaw: 100, Height: 3.2f, Up: 1.3f),
            new(Toy.BranchCoral(), X: -2.7f, Z: -1.6f, Yaw: 0, Height: 1.8f),
            new(Toy.Animal("fish"), X: 2, Z: -2.4f, Yaw: 120, Height: 1, Up: 1)),
        new(CreativeBuilding, Meadow,
            new(Tower, X: -1.1f, Z: .6f, Yaw: 14, Height: 4.2f),
            new(Toy.Person(Characters.Builder), X: 1.9f, Z: -1.4f, Yaw: 195, Height: 2.5f, Animation: "Cheer")),
        new(PlayHouse, Meadow,
            new(Toy.House(Palette.Sky, Palette.Poppy), X: -.2f, Z: 2.4f, Yaw: 0, Height: 4.3f),
            new(Toy.Person(Characters.Amara), X: 1.9f, Z: -2, Yaw: 190, Height: 2.1f, Animation: "Wave"),
            new(Toy.Animal("pug"), X: -2, Z: -2, Yaw: 165, Height: 1.4f)),
        new(ConstructionSite, Meadow,
            new(Toy.Digger(), X: -.3f, Z: .4f, Yaw: DrivingYaw, Height: 3.7f),
            new(Toy.Person(Characters.Builder), X: 2.2f, Z: -2.2f, Yaw: 190, Height: 2)),
        new(FoodFun, Street,
            new(Toy.PizzaShop(), X: 0, Z: 3, Yaw: 0, Height: 5),
            new(Toy.Person(Characters.Cook), X: -1.1f, Z: -2, Yaw: 172, Height: 2.4f, Animation: "Wave"),
            new(Toy.Animal("dog"), X: 1.5f, Z: -2.2f, Yaw: 195, Height: 1.6f)),
        new(AirplaneAdventures, Meadow,
            new(Toy.Plane(), X: 0, Z: 0, Yaw: 118, Height: 2.5f, Up: 2.1f),
            new(Toy.AirportTower(), X: 2.6f, Z: 6, Yaw: 0, Height: 5)),
        new(Farm, Meadow,
            new(Toy.Barn(), X: 0, Z: 4.5f, Yaw: 0, Height: 5),
            new(Toy.Animal("cow"), X: -1.3f, Z: -1, Yaw: 160, Height: 2.5f),
            new(Toy.Animal("chicken"), X: 1.7f, Z: -2.2f, Yaw: 205, Height: 1.4f)),
        new(SpaceExplorers, Space,
            new(Toy.Rover(), X: -.5f, Z: 0, Yaw: DrivingYaw, Height: 3.2f),
            new(Toy.Planet(), X: 2, Z: 14, Yaw: 0, Height: 2.4f, Up: 4.4f),
            new(Toy.Person(Characters.Ravi), X: 2, Z: -2, Yaw: 195, Height: 2, Animation: "Wave")),
        new(FamilyCamping, Dusk,
            new(Toy.Tent(), X: -.6f, Z: 1.6f, Yaw: 10, Height: 3.9f),
            new(Toy.Campfire(), X: 1.7f, Z: -1.8f, Yaw: 0, Height: 1.9f),
            new(Toy.Fir(), X: 2.9f, Z: 5, Yaw: 0, Height: 5)),
        new(Cars, Street,
            new(new Car(BaseType.Big_1_White, TopType.RaceCar_Red), X: -.45f, Z: -.2f, Yaw: DrivingYaw, Height: 2.75f),
            new(Toy.RoundPerson(Characters.RacingDriver), X: 2.3f, Z: 1.4f, Yaw: 200, Height: 3.1f, Animation: "Cheer")),
        new(AmusementPark, Meadow,
            new(Toy.FerrisWheel(), X: 0, Z: 3.5f, Yaw: 0, Height: 5.3f),
            new(Toy.Person(Characters.Zuri), X: -1.8f, Z: -2.4f, Yaw: 170, Height: 1.9f, Animation: "Cheer"),
            new(Toy.Person(Characters.Leo), X: 1.8f, Z: -2.4f, Yaw: 190, Height: 1.9f, Animation: "Wave")),
        new(FireRescue, Street,
            new(Mobbi.FireRescue.FireRescueSet.Engine, X: .6f, Z: 0, Yaw: -DrivingYaw, Height: 2.8f),
            new(Toy.Person(Characters.Pibbet), X: -2.05f, Z: -2.8f, Yaw: 165, Height: 2.1f, Animation: "Cheer")),
        new(SummerAdventure, Meadow,
            new(Toy.JungleTree(), X: -1.6f, Z: 2, Yaw: 0, Height: 5.2f),
            new(Toy.Animal("monkey"), X: 1.1f, Z: -1, Yaw: 190, Height: 3.1f, Animation: "Happy"),
            new(Toy.Animal("toucan"), X: -1.5f, Z: -2.4f, Yaw: 150, Height: 1.7f)),
        new(RecycleAndGo, Street,
            new(Toy.RubbishLorry(Palette.Carrot, Palette.Milk), X: .3f, Z: 3.6f, Yaw: DrivingYaw, Height: 3.9f),
            new(Mobbi.RecycleAndGo.RecycleAndGoSet.Bin, X: -.9f, Z: -1.2f, Yaw: -6, Height: 3.7f),
            new(Mobbi.RecycleAndGo.RecycleAndGoSet.Bag, X: 1.7f, Z: -2.2f, Yaw: 0, Height: 1.7f)),
        new(DoctorDoctor, Street,
            new(Toy.Hospital(), X: 0, Z: 4.4f, Yaw: 0, Height: 5),
            new(Toy.Person(Characters.Wennet), X: -1.3f, Z: -2.2f, Yaw: 165, Height: 2.6f, Animation: "Wave"),
            new(Toy.Person(Characters.Harlo), X: 1.4f, Z: -2.3f, Yaw: 195, Height: 2.1f),
            new(Toy.DoctorsBag(), X: .1f, Z: -3, Yaw: 10, Height: .9f)),
        new(OnTheRoad, Meadow,
            new(Mobbi.OnTheRoad.OnTheRoadSet.Car, X: -.1f, Z: 0, Yaw: DrivingYaw, Height: 2.6f),
            new(Toy.Signpost(Palette.Honey, Palette.Poppy), X: 2.5f, Z: 2.4f, Yaw: 0, Height: 3.7f),
            new(Toy.Cactus(), X: -2.7f, Z: 3.4f, Yaw: 0, Height: 3)),
        new(MarketFair, Meadow,
            new(Mobbi.MarketFair.MarketFairSet.Carrot, X: -1.5f, Z: 0, Yaw: 172, Height: 4.6f),
            new(Mobbi.MarketFair.MarketFairSet.Strawberry, X: 1.15f, Z: -.8f, Yaw: 190, Height: 3.1f),
            new(Toy.Rosette(), X: 2.3f, Z: -2.2f, Yaw: 8, Height: 1.3f)),
        new(Treehouse, Meadow,
            new(Toy.TreeHouse(), X: 0, Z: 1.6f, Yaw: 0, Height: 5.2f),
            new(Toy.Animal("squirrel"), X: 2, Z: -2.4f, Yaw: 160, Height: 1.5f)),
        new(SchoolDays, Street,
            new(Toy.SchoolBus(), X: 0, Z: -.2f, Yaw: DrivingYaw, Height: 2.7f),
            new(Toy.School(), X: 0, Z: 6, Yaw: 0, Height: 4.6f)),
        new(HomeSweetHome, Dusk,
            new(Toy.TownHouse(Palette.Honey), X: -.6f, Z: 2, Yaw: 0, Height: 5.2f),
            new(Toy.Person(Characters.Grandmother), X: 2, Z: -1.8f, Yaw: 195, Height: 2.2f),
            new(Toy.Animal("dog"), X: -1.6f, Z: -2.4f, Yaw: 165, Height: 1.4f)),
        new(FestiveFun, Room,
            new(Toy.FestiveTree(), X: -1.3f, Z: 1.6f, Yaw: 0, Height: 4.6f),
            new(Toy.Person(Characters.Leo), X: 1.2f, Z: -1.6f, Yaw: 192, Height: 2.9f, Animation: "Cheer"),
            new(Toy.Present(Palette.Poppy, Palette.Honey), X: -2.2f, Z: -1, Yaw: 14, Height: 1.3f),
            new(Toy.Present(Palette.Ocean, Palette.Milk), X: -.5f, Z: -1.6f, Yaw: -10, Height: .9f)),
        new(AllTheFeelings, Meadow,
            new(Toy.Person(Characters.Layla), X: -1.5f, Z: -1, Yaw: 172, Height: 3.3f, Animation: "Cheer"),
            new(Toy.Person(Characters.Otto), X: 1.5f, Z: -1, Yaw: 188, Height: 3.3f, Animation: "Wave")),
        new(HomeDecorating, Room,
            new(Mobbi.HomeDecorating.HomeDecoratingSet.PaintedWall, X: -.3f, Z: 2.4f, Yaw: 0, Height: 4.6f),
            new(Toy.Person(Characters.Wrenna), X: -1.2f, Z: -1.4f, Yaw: 168, Height: 2.9f, Animation: "Wave"),
            new(Toy.Mixer(Palette.Poppy, Palette.Milk), X: 1.5f, Z: -1.6f, Yaw: -62, Height: 2)),
        new(BeeKeeping, Meadow,
            new(Toy.Hive(), X: -1, Z: 0, Yaw: 0, Height: 3.9f),
            new(Toy.Animal("bee"), X: 1.6f, Z: -2, Yaw: 205, Height: 1.5f, Up: 2.3f),
            new(Toy.Sunflower(), X: 2.5f, Z: 2, Yaw: 0, Height: 4)),
        new(AnimalNurturing, Room,
            new(CreatePet(PetType.Elephant), X: -.9f, Z: .2f, Yaw: 176, Height: 4.1f),
            new(CreatePet(PetType.Cat), X: 1.7f, Z: -1.4f, Yaw: 192, Height: 3, Animation: "Wave")),
        new(SoundsOfSummer, Shore,
            new(Toy.BeachHut(), X: 1.9f, Z: 3, Yaw: 0, Height: 4.6f),
            new(Toy.Person(Characters.Singh), X: -.7f, Z: -1, Yaw: 175, Height: 3, Animation: "PlayGuitar")),
        new(AlienWorlds, Space,
            new(Toy.FlyingSaucer(), X: 1.7f, Z: 8, Yaw: 0, Height: 2, Up: 3.2f),
            new(Toy.Animal("alien"), X: -.7f, Z: -1.4f, Yaw: 172, Height: 3.7f, Animation: "Happy"),
            new(Toy.Animal("red alien"), X: 1.9f, Z: -1, Yaw: 200, Height: 2.3f)),
        new(VetVisit, Street,
            new(Toy.House(new(0xE27F66), Palette.Sky, Palette.Milk), X: .2f, Z: 4.6f, Yaw: 0, Height: 4.6f),
            new(Toy.Person(Characters.Vet), X: 1.5f, Z: -1.6f, Yaw: 195, Height: 2.5f, Animation: "Wave"),
            new(Toy.Animal("panda"), X: -.9f, Z: -2.6f, Yaw: 168, Height: 2.5f, Animation: "Happy"),
            new(Toy.Bone(), X: .6f, Z: -3, Yaw: 25, Height: .5f)),
        new(SpringChicks, Meadow,
            new(Mobbi.SpringChicks.SpringChicksSet.Hatching, X: -.5f, Z: -.8f, Yaw: 170, Height: 3),
            new(Toy.Tulip(), X: 2.1f, Z: -1, Yaw: 0, Height: 1.9f),
            new(Toy.Tulip(Palette.Honey), X: -2.6f, Z: -1.6f, Yaw: 0, Height: 1.5f),
            new(Toy.CherryTree(), X: 2.5f, Z: 4, Yaw: 0, Height: 4.8f)),
        new(TrainSetGo, Meadow,
            new(Toy.TrainEngine(), X: -.3f, Z: 0, Yaw: DrivingYaw, Height: 3.7f),
            new(Toy.Tunnel(), X: 2.4f, Z: 7, Yaw: 0, Height: 4)),
        new(RaceOn, Street,
            new(Mobbi.RaceOn.RaceOnSet.Car, X: -.15f, Z: .3f, Yaw: 138, Height: 2.9f),
            new(Mobbi.RaceOn.RaceOnSet.FinishArch, X: 0, Z: 3.4f, Yaw: 0, Height: 5.4f)),

        CreatePuzzle(Puzzle_Numbers, "Three"),
        CreatePuzzle(Puzzle_Summer, "Ice cream", height: 4.9f),
        CreatePuzzle(Puzzle_Animals, "Cat"),
        CreatePuzzle(Puzzle_Cakes, "Cupcake"),
        CreatePuzzle(Puzzle_Winter, "Snowman"),
        CreatePuzzle(Puzzle_Rainbows, "Rainbow", height: 3.1f),
        CreatePuzzle(Puzzle_Spring, "Chick"),
        CreatePuzzle(Puzzle_Bath, "Rubber duck", height: 3.9f),
        CreatePuzzle(Puzzle_Seaside, "Crab", height: 3.1f),
        CreatePuzzle(Puzzle_Wild, "Lion"),
        CreatePuzzle(Puzzle_Boo, "Pumpkin", height: 4f),
        CreatePuzzle(Puzzle_NorthPole, "Reindeer"),
    ];

    static Vignette CreatePuzzle(MobbiIAPProductID pack, string model, float height = 4.5f)
    {
        var (toy, land, light) = Mobbi.CreativeBuilding.CreativeBuildingSet.GetModel(pack, model);
        return new(pack, Puzzle, new Prop(toy, X: 0, Z: 1, Yaw: 12, height)) { PuzzleBackdrop = (land, light) };
    }

    static Toy Tower => new()
    {
        Name = "Tower",
        Model = Model.Create(static mesh =>
        {
            const float Height = .9f;
            (Colour Colour, int Pegs, float X)[] bricks =
                [(Palette.Ocean, 4, 0), (Palette.Honey, 3, .4f), (Palette.Poppy, 2, 0), (Palette.Leaf, 2, -.4f)];
            for (int i = 0; i < bricks.Length; i++)
                using (mesh.PushTransform(bricks[i].X, i * Height, 0))
                {
                    mesh.Paint = bricks[i].Colour;
                    mesh.AddBrick(bricks[i].Pegs, depth: 2, Height);
                }
        }),
    };
}
