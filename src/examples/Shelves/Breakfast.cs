namespace Toybox.Examples.Shelves;

/// <summary>Example scene with a family at breakfast in a kitchen.</summary>
sealed class Breakfast : SubScene
{
    protected override void Build()
    {
        LookFrom(new(0, 7.4f, -25.5f), new(0, 4.2f, -1.5f));
        Data.overrideFOV = 28;
        LightingZone.Lighting = LightingPresets.Day with { Lamps = [new(new(-2.5f, 6.2f, 0), 11, new(.5f, .36f, .2f))] };
        Add(Toy.Kitchen(door: false));

        // World z of the furniture along the wall.
        const float Wall = 3.9f;
        const float Unit = 3 * Grid.PegSpacing;
        Add(Toy.Fridge(), new(-8.4f, 0, Wall));
        Add(Toy.KitchenCupboard(), new(-5.8f, 0, Wall));
        Add(Toy.Cooker(), new(-5.8f + Unit, 0, Wall));
        Add(Toy.KitchenCupboard(), new(-5.8f + 2 * Unit, 0, Wall));
        Add(Toy.Sink(), new(-5.8f + 3 * Unit, 0, Wall));
        Add(Toy.KitchenCupboard(), new(-5.8f + 4 * Unit, 0, Wall));
        Add(Toy.WallCupboard(), new(-5.8f, 4.3f, 4.2f));
        Add(Toy.WallClock(), new(-2.6f, 6.6f, 4.6f));
        Add(Toy.Toaster(), new(-6.1f, 1.9f, Wall - .1f), 12).Require<Animator>().SetBool("IsWorking", true);
        var hob = Add(Toy.Pan(), new(-3.97f, 1.96f, Wall - .42f), 75);
        Add(Toy.FriedEgg(), new(0, .08f, 0), parent: hob.Transform);
        Add(Toy.Kettle(), new(-2.87f, 1.96f, Wall + .3f), -25);
        Add(Toy.Mixer(), new(-1.4f, 1.9f, Wall), -30);
        Add(Toy.Jar(), new(-.5f, 1.9f, Wall + .3f));
        Add(Toy.SoapBottle(), new(2.2f, 1.9f, Wall + .5f));
        Add(Toy.Bread(), new(3.4f, 1.9f, Wall), 15);
        var bowl = Add(Toy.Bowl(Palette.Honey), new(4.3f, 1.9f, Wall + .2f), scale: 1.3f).Require("Inside").Transform;
        foreach (var (toy, x, z) in new[] { (Toy.Apple(), -.2f, 0f), (Toy.Orange(), .2f, .1f), (Toy.Pear(), 0, -.25f) })
            Add(toy, new(x, .12f, z), parent: bowl);
        Add(Toy.Bin(Palette.Poppy), new(8.7f, 0, Wall - .4f));
        Add(Toy.Broom(), new(7.2f, 0, 4.5f), 5);

        // Furniture and figures at the table.
        var table = Add(Toy.Table(Palette.Honey, Palette.Milk, 5.2f, 2.6f), new(1.2f, 0, -.6f));
        foreach (var (x, appearance, yaw) in new[] { (-1.4f, Characters.Leo, 0f), (1.4f, Characters.Grandmother, 0f) })
        {
            var chair = Add(Toy.Chair(Palette.Sky, Palette.Poppy), new(1.2f + x, 0, 1.6f), yaw);
            Sit(chair, appearance);
        }
        var high = Add(Toy.HighChair(), new(-3.2f, 0, -.3f), -30);
        Sit(high, Characters.Zuri);
        Add(Toy.Banana(1), new(-.35f, 0, 0), 10, parent: high.Require("Tray").Transform);
        Add(Toy.Strawberry(), new(.45f, 0, -.05f), parent: high.Require("Tray").Transform);
        var top = table.Require("Top").Transform;
        void Lay(Toy toy, float x, float z, float yaw = 0, float up = 0) => Add(toy, new(x, up, z), yaw, parent: top);
        foreach (float x in new[] { -1.4f, 1.4f })
        {
            Lay(Toy.Plate(), x, .45f);
            Lay(Toy.Pancakes(x < 0 ? 3 : 2), x, .45f, up: .09f);
            Lay(Toy.Mug(x < 0 ? Palette.Poppy : Palette.Ocean), x + .95f, .2f, -30);
        }
        Lay(Toy.Teapot(), .05f, .1f, 20);
        Lay(Toy.Jar(Palette.Poppy), .1f, .85f);
        Lay(Toy.Croissant(), -1.9f, -.75f, 20);
        Lay(Toy.BoiledEgg(), .9f, -.8f);
        Lay(Toy.Juice(), 2.15f, -.6f);
        Lay(Toy.Butter(), -.8f, -.85f, -10);
        Add(Toy.Animal("cat"), new(6.4f, 0, -1.2f), 205);
        Add(Toy.PetFood(), new(5.2f, 0, -2.4f));
    }

    void Sit(SceneObject chair, Appearance appearance) =>
        Add(Toy.Person(appearance), parent: chair.Require("Seat").Transform).Require<Animator>().SetBool("IsSitting", true);
}
