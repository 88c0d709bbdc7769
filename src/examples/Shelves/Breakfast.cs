namespace Toybox.Examples.Shelves;

/// <summary>Example scene of a family having breakfast in the kitchen.</summary>
sealed class Breakfast : SubScene
{
    // Z coordinate of the kitchen furniture along the wall.
    const float WallZ = 3.9f;

    const float WorktopHeight = 1.9f;
    const float HobHeight = 1.96f;

    const float TableX = 1.2f;

    // Distance of the two seats from the centre of the table, in units.
    const float SeatOffset = 1.4f;

    protected override void Build()
    {
        LookFrom(new(0, 7.4f, -25.5f), new(0, 4.2f, -1.5f));
        ViewSettings.overrideFOV = 28;
        LightingZone.Lighting = LightingPresets.Day with { Lamps = [new(new(-2.5f, 6.2f, 0), 11, new(.5f, .36f, .2f))] };
        Add(Toy.Kitchen(hasDoor: false));
        AddFurniture();
        AddKitchenware();
        AddFruitBowl();
        Add(Toy.Bin(Palette.Poppy), new(8.7f, 0, WallZ - .4f));
        Add(Toy.Broom(), new(7.2f, 0, 4.5f), yaw: 5);

        var table = Add(Toy.Table(Palette.Honey, Palette.Milk, width: 5.2f, depth: 2.6f), new(TableX, 0, -.6f));
        AddFamily();
        LayTable(table.Require("Top").Transform);
        Add(Toy.Animal("cat"), new(6.4f, 0, -1.2f), yaw: 205);
        Add(Toy.PetFood(), new(5.2f, 0, -2.4f));
    }

    void AddFurniture()
    {
        const float FirstX = -5.8f;
        const float UnitWidth = 3 * Grid.PegSpacing;
        Add(Toy.Fridge(), new(-8.4f, 0, WallZ));
        Add(Toy.KitchenCupboard(), new(FirstX, 0, WallZ));
        Add(Toy.Cooker(), new(FirstX + UnitWidth, 0, WallZ));
        Add(Toy.KitchenCupboard(), new(FirstX + 2 * UnitWidth, 0, WallZ));
        Add(Toy.Sink(), new(FirstX + 3 * UnitWidth, 0, WallZ));
        Add(Toy.KitchenCupboard(), new(FirstX + 4 * UnitWidth, 0, WallZ));
        Add(Toy.WallCupboard(), new(FirstX, 4.3f, 4.2f));
        Add(Toy.WallClock(), new(-2.6f, 6.6f, 4.6f));
    }

    void AddKitchenware()
    {
        Add(Toy.Toaster(), new(-6.1f, WorktopHeight, WallZ - .1f), yaw: 12).Require<Animator>().SetBool("IsWorking", true);
        var pan = Add(Toy.Pan(), new(-3.97f, HobHeight, WallZ - .42f), yaw: 75);
        Add(Toy.FriedEgg(), new(0, .08f, 0), parent: pan.Transform);
        Add(Toy.Kettle(), new(-2.87f, HobHeight, WallZ + .3f), yaw: -25);
        Add(Toy.Mixer(), new(-1.4f, WorktopHeight, WallZ), yaw: -30);
        Add(Toy.Jar(), new(-.5f, WorktopHeight, WallZ + .3f));
        Add(Toy.SoapBottle(), new(2.2f, WorktopHeight, WallZ + .5f));
        Add(Toy.Bread(), new(3.4f, WorktopHeight, WallZ), yaw: 15);
    }

    void AddFruitBowl()
    {
        var bowl = Add(Toy.Bowl(Palette.Honey), new(4.3f, WorktopHeight, WallZ + .2f), scale: 1.3f).Require("Inside").Transform;
        Add(Toy.Apple(), new(-.2f, .12f, 0), parent: bowl);
        Add(Toy.Orange(), new(.2f, .12f, .1f), parent: bowl);
        Add(Toy.Pear(), new(0, .12f, -.25f), parent: bowl);
    }

    void AddFamily()
    {
        Sit(Characters.Leo, Add(Toy.Chair(Palette.Sky, Palette.Poppy), new(TableX - SeatOffset, 0, 1.6f)));
        Sit(Characters.Grandmother, Add(Toy.Chair(Palette.Sky, Palette.Poppy), new(TableX + SeatOffset, 0, 1.6f)));
        var highChair = Add(Toy.HighChair(), new(-3.2f, 0, -.3f), yaw: -30);
        Sit(Characters.Zuri, highChair);
        var tray = highChair.Require("Tray").Transform;
        Add(Toy.Banana(bites: 1), new(-.35f, 0, 0), yaw: 10, parent: tray);
        Add(Toy.Strawberry(), new(.45f, 0, -.05f), parent: tray);
    }

    void LayTable(Transform table)
    {
        LayPlace(-SeatOffset, pancakeCount: 3, Palette.Poppy);
        LayPlace(SeatOffset, pancakeCount: 2, Palette.Ocean);
        Lay(Toy.Teapot(), .05f, .1f, yaw: 20);
        Lay(Toy.Jar(Palette.Poppy), .1f, .85f);
        Lay(Toy.Croissant(), -1.9f, -.75f, yaw: 20);
        Lay(Toy.BoiledEgg(), .9f, -.8f);
        Lay(Toy.Juice(), 2.15f, -.6f);
        Lay(Toy.Butter(), -.8f, -.85f, yaw: -10);

        void LayPlace(float x, int pancakeCount, Colour mug)
        {
            Lay(Toy.Plate(), x, .45f);
            Lay(Toy.Pancakes(pancakeCount), x, .45f, height: .09f);
            Lay(Toy.Mug(mug), x + .95f, .2f, yaw: -30);
        }

        void Lay(Toy toy, float x, float z, float yaw = 0, float height = 0) => Add(toy, new(x, height, z), yaw, parent: table);
    }

    void Sit(Appearance appearance, SceneObject chair) =>
        Add(Toy.Person(appearance), parent: chair.Require("Seat").Transform).Require<Animator>().SetBool("IsSitting", true);
}
