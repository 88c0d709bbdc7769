namespace Mobbi.FoodFun;

/// <summary>Pizza puzzle sub-scene, seen from above: a large pizza on a board, with a platter of toppings next to it.</summary>
sealed class ToppingsScene : FoodFunSubScene
{
    const float PizzaX = -2.75f;

    PizzaPuzzlesController game = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 25, -3.5f), new(0, .5f, -.1f));
        Add(new TableBackdrop(Pattern.Gingham(Palette.Poppy.Mix(Palette.Milk, .2f))));
        game = AddController<PizzaPuzzlesController>();
        game.audioAsset = AddSoundscape("ambience_house")
            .WithIds<PizzaPuzzlesController.AudioId>()
            .Map("pizza_chomp", sound: "bite")
            .Map("topping_return_to_board", sound: "swish")
            .Map("toppings_vanish", sound: "vanish")
            .MapSequence("empty_slots_audio", FoodSounds.GetNumberedNames("slot", 10))
            .MapSequence("PizzaItems", FoodSounds.GetNumberedNames("topping", 5));

        var board = Add("Board", new(0, .6f, 0), new(90, 0, 0));
        game.UICanvas = board.Transform;
        AddPizza(board);
        AddPanel(board);
        AddToppings();
        AddProp(Toy.Tomato(), x: -10.4f, z: -2.9f, scale: 3);
        AddProp(Toy.Pepper(), x: 11, z: -4.6f, scale: 3.2f);
        AddProp(Toy.Cheese(), x: 11, z: 5, scale: 2.6f);

        void AddProp(Toy toy, float x, float z, float scale) =>
            Add(toy, new(x, 0, z), yaw: x * 20, scale).AddTapResponse(sound: "sfx_plop");
    }

    void AddPizza(SceneObject board)
    {
        board.AddChild("Peel", new(PizzaX, 0, .4f)).AddRenderer(PizzaModels.PizzaBoard).Transform.LocalEulerAngles = new(0, 0, 68);
        board.AddChild("Brand", new(PizzaX, 0, .4f)).AddRenderer(PizzaModels.BurntFace);
        var holder = board.AddChild("Holder", new(PizzaX, 0, 0));
        holder.IsActive = false;
        game.basePizza = holder.AddChild("Pizza").AddRenderer(PizzaModels.Pizza).Transform;
        game.cheeseRadius = PizzaModels.PizzaRadius - .75f;
        AddBites(board);
    }

    void AddBites(SceneObject board)
    {
        var mask = board.AddChild("Bites", new(PizzaX, 0, -.8f)).Add<PizzaMask>();
        game.pizzaMask = mask;
        mask.pizza = game.basePizza;
        mask.bites = [.. PizzaMask.BiteShapes.Select(AddBite)];
        mask.particles = AddCrumbs();
        mask.stars = Add(ParticleEffect.Stars, new(PizzaX, 1.5f, 0), scale: 2.4f).Require<ParticleSystem>();

        // The positions are given for a smaller pizza whose centre is lower.
        SceneObject AddBite((Vector2 Position, float Radius) shape)
        {
            const float Spread = 1.75f;
            Vector2 offset = new(0, 1.2f);
            var bite = mask.Object.AddChild("Bite", new((shape.Position + offset) * Spread, 0), scale: shape.Radius);
            var renderer = bite.AddRenderer(PizzaModels.Bite);
            renderer.MaskMode = MaskMode.Hole;
            renderer.Role = RenderRole.Backdrop;
            bite.IsActive = false;
            return bite;
        }
    }

    ParticleSystem AddCrumbs()
    {
        var crumbs = Add(ParticleEffect.Splash).Require<ParticleSystem>();
        crumbs.Model = ParticleArt.Crumb;
        crumbs.StartColourChoices = [Palette.Carrot, Palette.Honey, Palette.Poppy, Palette.Straw];
        crumbs.Shape = EmissionShape.Cone(angle: 65, radius: 1.6f);
        crumbs.Size = (.25f, .6f);
        crumbs.Stretch = 0;
        return crumbs;
    }

    void AddPanel(SceneObject board)
    {
        game.panelShownX = 6.9f;
        game.panelHiddenX = 21;
        var panel = board.AddChild("Dish", new(game.panelHiddenX, 0, .05f));
        panel.AddRenderer(PizzaModels.Platter);
        game.toppingsPanel = panel.Transform;
        game.toppingContainer = panel.AddChild("Toppings", new(0, 0, -.1f)).Add<ToppingContainer>();
        game.toppingContainer.layout =
            new(AvailableSize: new(4.8f, 11), CellSize: new(2.1f), Spacing: new(0, 1), Rows: 3, MaxSkewDistance: 1.45f);
    }

    void AddToppings()
    {
        game.toppingData = new();
        foreach (var type in Enum.GetValues<ToppingData.ToppingType>())
        {
            var model = ToppingModels.CreateTopping(type);
            PizzaTopping slot = AddTopping($"{type} slot", type, ToppingModels.CreateSlot(type));
            PizzaTopping source = AddTopping($"{type}", type, model);
            SetUpSlot(slot);
            SetUpSource(source, model);
            game.toppingData.emptyToppingPrefabs[type] = slot.Object;
            game.toppingData.toppingPrefabs[type] = source.Object;
        }
    }

    PizzaTopping AddTopping(string name, ToppingData.ToppingType type, Model model)
    {
        var topping = AddToyTemplate(name).Add<PizzaTopping>();
        topping.Type = type;
        topping.image = topping.Object.AddChild("Look").AddRenderer(model);
        return topping;
    }

    static void SetUpSlot(PizzaTopping slot)
    {
        slot.IsEmptySlot = true;
        slot.image.Role = RenderRole.Backdrop;
        slot.image.Object.WithBoxCollider(new(1.7f, 1.7f, .1f));
    }

    /// <summary>Sets up a source topping on the panel, including the prefab for its clones.</summary>
    void SetUpSource(PizzaTopping source, Model model)
    {
        source.image.Transform.LocalScale = new(1.35f);
        source.image.Object.WithBoxCollider(new(1.7f, 1.9f, .3f));
        PizzaTopping copy = AddTopping($"{source.Type} piece", source.Type, model);
        copy.image.Object.WithBoxCollider(new(1.4f, 1.4f, .1f));
        source.clonePrefab = copy.Object;
    }
}
