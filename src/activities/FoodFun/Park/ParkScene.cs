using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>Park sub-scene on an autumn afternoon, with a pizza stall, a swing, a slide, a table, a pug, a squirrel and a bird.</summary>
sealed class ParkScene : FoodFunSubScene
{
    /// <summary>Z position where pizzas are dragged and the pug walks.</summary>
    public const float FrontZ = -1.5f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.75f, -9.6f), new(0, 1.5f, 1.5f));
        var park = AddController<PizzaParkController>();
        park.audioAsset = AddSounds();
        park.itemDragPlaneRef = AddMarker("Pizza plane", new(0, 0, FrontZ));
        AddDragBounds(park);
        AddStrollPaths(park);

        ParkScenery.AddTo(this);
        Vector3 stallPosition = new(-1, 0, .9f);
        park.stall = PizzaStall.AddTo(this, stallPosition);
        park.pizzaGuy = PizzaStall.AddChef(this, stallPosition);
        PicnicTable.AddTo(this, new(-2.5f, 0, -1.3f), park);
        park.slide = Playground.AddSlide(this, new(2.95f, 0, 2.8f));
        park.swing = Playground.AddSwing(this, new(-4.05f, 0, 2.9f));
        park.customers.AddRange(ParkCustomers.AddTo(this));
        park.pug = ParkAnimals.AddPug(this);
        ParkAnimals.AddSquirrel(this);
        park.tree = ParkScenery.AddPerch(this, new(4.4f, .95f, 3.5f));
        ParkAnimals.AddBird(this, park.tree.occupyPegs[0]);

        CollectPegs(park);
        Topping?[] toppings = [null, Topping.Salami, Topping.Tomato, Topping.Pineapple];
        park.pizzaPrefabs = [.. toppings.Select(topping => ParkPizzas.AddTemplate(this, topping))];
    }

    SoundBank AddSounds()
    {
        var chef = Voice.ForAppearance(Characters.Cook);
        return AddSoundscape("ambience_park")
            .WithIds<PizzaParkController.AudioId>()
            .Map("Pug_Barks", sound: "pug_bark")
            .Map("Pug_Grunts", sound: "pug_snuffle")
            .Map("Pug_Munchs", sound: "pug_munch")
            .Map("Pug_Whines", sound: "pug_whine")
            .Map("effort_start", chef.GetSoundName("effort_start"))
            .Map("effort_end", chef.GetSoundName("relief"))
            .Map("Playground_Slide_Small_Bump", sound: "bump_small")
            .Map("Playground_Swing_Cheer", sound: "vo_kid_whee");
    }

    void AddDragBounds(PizzaParkController park)
    {
        park.xDragMin = AddMarker("Left bound", new(-3.6f, 0, 0));
        // The squirrel's tree stump is just outside the bounds, so that nobody can stand in it.
        park.xDragMax = AddMarker("Right bound", new(2.95f, 0, 0));
        // The lanes are off the screen, so that characters whom the player drops never block the way to the stall.
        park.zDrags = [.. Enumerable.Range(0, 7).Select(i => Add<ZDrag>(new(7, 0, -.8f - .17f * i), $"Lane {i + 1}"))];
    }

    void AddStrollPaths(PizzaParkController park)
    {
        park.BackgroundWalkR = [AddMarker("Stroll", new(13.5f, 0, 5.2f)), AddMarker("Stroll", new(13.5f, 0, 5.9f))];
        park.BackgroundWalkL = [AddMarker("Stroll end point", new(-13.5f, 0, 5.2f)), AddMarker("Stroll end point", new(-13.5f, 0, 5.9f))];
    }

    void CollectPegs(PizzaParkController park)
    {
        park.forbiddenDragSnapPegsWhileHoldingPizza = [.. park.slide.occupyPegs, .. park.swing.occupyPegs];
        park.humanSnapPegs =
        [
            .. park.forbiddenDragSnapPegsWhileHoldingPizza,
            .. park.stall.occupyPegs,
            .. park.table.occupyPegs,
            .. park.tree.occupyPegs,
        ];
    }

    /// <summary>Adds a snap peg for characters.</summary>
    /// <param name="isSeat">Whether characters sit on the peg rather than stand.</param>
    public BaseSnapPeg AddPeg(Vector3 position, float yaw, bool isSeat = false) =>
        AddSnapPeg<BaseSnapPeg>("Peg", position, yaw, isSeat);
}
