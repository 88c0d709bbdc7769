namespace Mobbi.FoodFun;

/// <summary>Sub-scene of the pizza puzzle, seen from above: a large pizza on a board, with a platter of toppings beside it.</summary>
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
        game.audioAsset = AddSoundscape("ambience_house").WithIds<PizzaPuzzlesController.AudioId>()
            .Map("pizza_chomp", "bite").Map("topping_return_to_board", "swish").Map("toppings_vanish", "vanish")
            .MapSequence("empty_slots_audio", FoodSounds.Rising("slot", 10)).MapSequence("PizzaItems", FoodSounds.Rising("topping", 5));

        var board = Add("Board", new(0, .6f, 0), new(90, 0, 0));
        game.UICanvas = board.Transform;
        AddPizza(board);
        AddPanel(board);
        AddToppings();
        (Toy, float, float, float)[] props =
            [(Toy.Tomato(), -10.4f, -2.9f, 3), (Toy.Pepper(), 11, -4.6f, 3.2f), (Toy.Cheese(), 11, 5, 2.6f)];
        foreach (var (toy, x, z, scale) in props)
            Add(toy, new(x, 0, z), x * 20, scale).AddTapResponse("sfx_plop");
    }

    void AddPizza(SceneObject board)
    {
        board.AddChild("Peel", new(PizzaX, 0, .4f)).AddRenderer(ToppingModels.Peel).Transform.LocalEulerAngles = new(0, 0, 68);
        board.AddChild("Brand", new(PizzaX, 0, .4f)).AddRenderer(ToppingModels.Brand);
        var holder = board.AddChild("Holder", new(PizzaX, 0, 0));
        holder.IsActive = false;
        game.basePizza = holder.AddChild("Pizza").AddRenderer(ToppingModels.Pizza).Transform;
        game.cheeseRadius = ToppingModels.PizzaRadius - .75f;

        var mask = game.pizzaMask = board.AddChild("Bites", new(PizzaX, 0, -.8f)).Add<PizzaMask>();
        mask.pizza = game.basePizza;
        float[] radii = [3.4f, 3.9f, 4.2f, 3.8f, 3.8f, 3.6f, 12];
        mask.bites = [.. PizzaMask.Positions.Zip(radii, (position, radius) =>
        {
            var hole = mask.Object.AddChild("Bite", new((position + new Vector2(0, 1.2f)) * 1.75f, 0), scale: radius)
                .AddRenderer(ToppingModels.Bite);
            hole.MaskMode = MaskMode.Hole;
            hole.Role = RenderRole.Backdrop;
            hole.Object.IsActive = false;
            return hole.Object;
        })];
        var crumbs = mask.particles = Add(ParticleEffect.Splash).Require<ParticleSystem>();
        crumbs.Model = ParticleArt.Crumb;
        crumbs.StartColours = [Palette.Carrot, Palette.Honey, Palette.Poppy, Palette.Straw];
        crumbs.Shape = EmissionShape.Cone(65, radius: 1.6f);
        crumbs.Size = (.25f, .6f);
        crumbs.Stretch = 0;
        mask.stars = Add(ParticleEffect.Stars, new(PizzaX, 1.5f, 0), scale: 2.4f).Require<ParticleSystem>();
    }

    void AddPanel(SceneObject board)
    {
        game.panelShownX = 6.9f;
        game.panelHiddenX = 21;
        var panel = board.AddChild("Dish", new(game.panelHiddenX, 0, .05f));
        panel.AddRenderer(ToppingModels.Panel);
        game.toppingsPanel = panel.Transform;
        game.toppingContainer = panel.AddChild("Toppings", new(0, 0, -.1f)).Add<ToppingContainer>();
        game.toppingContainer.layout =
            new(AvailableSize: new(4.8f, 11), CellSize: new(2.1f), Spacing: new(0, 1), Rows: 3, MaxSkewDistance: 1.45f);
    }

    void AddToppings()
    {
        game.toppingData = new();
        foreach (var kind in Enum.GetValues<ToppingData.ToppingType>())
        {
            var model = ToppingModels.Piece(kind);
            PizzaTopping slot = AddTopping($"{kind} slot", kind, ToppingModels.Slot(kind));
            PizzaTopping source = AddTopping($"{kind}", kind, model);
            slot.IsEmptySlot = true;
            slot.image.Role = RenderRole.Backdrop;
            slot.image.Object.WithBoxCollider(new(1.7f, 1.7f, .1f));
            source.image.Transform.LocalScale = new(1.35f);
            source.image.Object.WithBoxCollider(new(1.7f, 1.9f, .3f));
            source.clonePrefab = AddTopping($"Piece of {kind}", kind, model).Object;
            source.clonePrefab.Require<PizzaTopping>().image.Object.WithBoxCollider(new(1.4f, 1.4f, .1f));
            game.toppingData.emptyToppingPrefabs[kind] = slot.Object;
            game.toppingData.toppingPrefabs[kind] = source.Object;
        }
    }

    PizzaTopping AddTopping(string name, ToppingData.ToppingType kind, Model model)
    {
        var topping = AddToyTemplate(name).Add<PizzaTopping>();
        topping.Type = kind;
        topping.image = topping.Object.AddChild("Look").AddRenderer(model);
        return topping;
    }
}
