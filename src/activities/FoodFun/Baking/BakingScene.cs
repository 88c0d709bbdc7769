namespace Mobbi.FoodFun;

/// <summary>
/// Sub-scene of the baking game: a close-up of the worktop with the mixing bowl. In each step, other machines or ingredients appear.
/// </summary>
sealed class BakingScene : FoodFunSubScene
{
    /// <summary>
    /// Downward tilt of the camera, in degrees. Flat objects in the scene lean back by the same angle to face the camera.
    /// </summary>
    const float CameraPitch = 16;

    /// <summary>Size to which the models of ingredients are scaled, in units, so that they fit on a shelf.</summary>
    const float IngredientSize = 1.65f;

    /// <summary>Height of the rack's shelf relative to the ingredient on it, in units.</summary>
    const float ShelfY = -.8f;

    TimeToBakeController game = null!;
    ParticleSystem puff = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 9, -18.5f), new(0, 3.7f, 0));
        game = AddController<TimeToBakeController>();
        game.aSource = game.Object.Add<SoundSource>();
        game.audioAsset = AddSoundscape("ambience_kitchen_atmos").WithIds<TimeToBakeController.AudioId>()
            .Map("Item_Selection_Wheel", sound: "wheel_spin").Map("Ingredient_Select", sound: "item_select")
            .Map("Food_Splash", sound: "splat").Map("Oven_Timer_Click", sound: "switch", volume: .6f)
            .MapSequence("Ingredient_Added", FoodSounds.GetNumberedNames("ingredient", 6));

        AddKitchen();
        AddPuff();
        AddBowl(new(-1.9f, 0, 0));
        AddRack(new(5, 0, 1.2f));
        AddMixer(new(.4f, 0, .6f));
        AddOven(new(2, 0, 1.9f));
        AddStepCards();
        AddCelebration();
        AddWheel();
    }

    void AddKitchen()
    {
        var mint = new Colour(0xB4E8D4);
        var whiteTexture = Texture.FromPixels(width: 1, height: 1, [255, 255, 255, 255]);
        Add(new RoomBackdrop(Pattern.Dots(new(0xFFE490), new(0xFFF0B8)), Pattern.Tiles(mint, new(0xD4F4E4))) { WallZ = 5 });
        var wall = Add<Wallpaper>(new(0, 12.6f, 4.85f));
        game.backgroundWallpaper = wall;
        wall.bareWall = wall.Object.AddRenderer(whiteTexture, new(1));
        wall.bareWall.Size = new(64, 24);
        wall.bareWall.Colour = mint;

        Add(Toy.Jar(Palette.Blossom, Palette.Milk), new(-8.4f, 0, 3.8f), yaw: 20, scale: 2.2f).AddTapResponse(sound: "sfx_cup_knock");
        Add(Toy.PottedPlant(), new(-10.4f, 0, 3.4f), yaw: 20, scale: 1.5f).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.Teapot(), new(9.6f, 0, 3.2f), yaw: 20, scale: 2).AddTapResponse(sound: "sfx_cup_knock");
        Add(Toy.RollingPin(), new(-7.6f, 0, -1.6f), yaw: 20, scale: 1.7f).AddTapResponse(sound: "sfx_wood_knock");
    }

    void AddPuff()
    {
        puff = Add(ParticleEffect.Smoke, scale: 1.5f).Require<ParticleSystem>();
        puff.PlaysOnStart = false;
        puff.Shape = EmissionShape.Sphere(.5f);
        puff.Lifetime = (.4f, .7f);
    }

    void AddBowl(Vector3 position)
    {
        var group = Add("Bowl's place", position);
        game.bowlGroup = group.Transform;
        game.bowlGroupOutroPosition = position.Add(z: -15);
        game.TippingPoint = AddMarker("Tipping point", position + new Vector3(1.7f, 5.4f, 0));
        game.BowlToTheSide = Add("Beside the machines", new(-4.9f, 0, -.4f), scale: .8f).Transform;
        var zone = group.AddChild("Above the bowl", new(.6f, 5, 1.5f));
        zone.WithBoxCollider(new(6, 5, .2f));
        zone.Add<PouringIngredient>();

        var bowl = group.AddChild("Bowl").Add<MixingBowl>();
        game.mixingBowl = bowl;
        var visual = Add(BakingModels.Bowl, parent: bowl.Transform, name: "Glaze");
        bowl.look = visual.Transform;
        bowl.mouth = bowl.Object.AddChild("Mouth", new(0, MixingBowl.Height, 0)).Transform;
        bowl.NewIngredient = visual.AddChild("Lumps", new(0, 2.15f, 0)).Transform;
        bowl.batter = visual.AddChild("Batter").AddRenderer(BakingModels.Batter);
        bowl.batter.IsEnabled = false;
        bowl.bowlRaycastImage = bowl.Add<BoxCollider>(static box =>
        {
            box.Size = new(4.6f, 2.4f, 4);
            box.Centre = new(0, 1.2f, 0);
        });
    }

    void AddRack(Vector3 position)
    {
        var rack = Add("Rack", position);
        rack.AddRenderer(BakingModels.Rack);
        game.IngredientsPanel = rack.Transform;
        game.ingredientsPanelOutroPosition = position.Add(x: 14);
        game.ingredientsOptions = [.. Enumerable.Range(0, 6).Select(AddSlot)];

        // The slots on the rack are numbered from left to right and from top to bottom, with two slots on each shelf.
        Transform AddSlot(int i)
        {
            int column = i % 2;
            int shelf = 2 - i / 2;
            return rack.AddChild("Slot", new(column * 2 - 1, shelf * BakingModels.ShelfHeight + 1.05f, -.2f)).Transform;
        }
    }

    void AddMixer(Vector3 position)
    {
        var mixer = Add<MixerController>(position, name: "Mixer's place");
        game.mixerController = mixer;
        var machine = mixer.Object.AddChild("Mixer");
        machine.IsActive = false;
        machine.AddRenderer(BakingModels.MixerStand);
        machine.WithBoxCollider(new(7, 7, 2.2f), new(1.1f, 3.5f, 0));
        mixer.mixer = machine.Transform;
        mixer.head = machine.AddChild("Head", BakingModels.MixerHinge).AddRenderer(BakingModels.MixerHead).Transform;
        mixer.whisk = mixer.head.Object.AddChild("Whisk", new(-BakingModels.MixerHinge.X, -.8f, 0), scale: 1.05f)
            .AddRenderer(FoodModels.Whisk).Transform;
        mixer.mixerBowlPosition = machine.AddChild("Bowl's place", new(0, .4f, 0)).Transform;
        mixer.splatters = AddSplatters();
    }

    Splatters AddSplatters()
    {
        var screen = Add("Splatters", new(0, 6, -8), new(CameraPitch, 0, 0));
        var splatters = screen.Add<Splatters>();
        splatters.splatterSprites = [BakingModels.CreateSplatter(5), BakingModels.CreateSplatter(6), BakingModels.CreateSplatter(8)];
        splatters.splatterSpots =
        [
            AddSpot(-2.9f, .9f),
            AddSpot(3.2f, 1.6f),
            AddSpot(-2.2f, -1.6f),
            AddSpot(3.3f, -1.5f),
            AddSpot(-.6f, 2.1f),
        ];
        foreach (var spot in splatters.splatterSpots)
        {
            spot.Role = RenderRole.Transparent;
            spot.Object.IsActive = false;
        }
        return splatters;

        ModelRenderer AddSpot(float x, float y) =>
            screen.AddChild("Splatter", new(x, y, 0)).AddRenderer(splatters.splatterSprites[0]);
    }

    void AddOven(Vector3 position)
    {
        var oven = Add<OvenController>(position, name: "Oven's place");
        game.ovenController = oven;
        var body = Add(BakingModels.Oven, parent: oven.Transform);
        body.IsActive = false;
        body.WithBoxCollider(new(6.4f, 6.3f, 4.4f), new(0, 3.15f, 0));
        oven.ovenGroup = body.Transform;
        oven.door = body.AddChild("Door", BakingModels.OvenHinge).AddRenderer(BakingModels.OvenDoor).Transform;
        oven.door.Object.WithBoxCollider(new(5.6f, 4, .3f), new(0, 2, 0));
        oven.ovenDialHandle = body.AddChild("Dial", new(-1.6f, 5.35f, -2.3f)).AddRenderer(BakingModels.Dial).Transform;
        oven.ovenHeatWavesGroup = body.AddChild("Heat waves").AddRenderer(BakingModels.HeatWaves).Transform;
        oven.ovenBowlPoint = body.AddChild("Bowl's place", new(0, .7f, -.3f), scale: .78f).Transform;
        oven.yellowLightGlow = AddLight(1, Palette.Honey);
        oven.coralLightGlow = AddLight(2, new(0xFF7868));
        oven.heat = body.AddChild("Heat", new(0, 3.4f, -1.8f));
        oven.heat.Add<Glow>(static heat =>
        {
            heat.Colour = Palette.Carrot;
            heat.Radius = 2.6f;
            heat.Range = 5;
        });

        SceneObject AddLight(float x, Colour colour)
        {
            var light = body.AddChild("Light", new(x, 5.4f, -2.3f));
            light.AddRenderer(BakingModels.Light).Colour = colour;
            light.Add<Glow>(glow => glow.Colour = colour).Radius = 1;
            return light;
        }
    }

    void AddStepCards()
    {
        Toy[] steps = [Toy.MixingBowl(Palette.Ocean), Toy.Mixer(new(0xFF7868)), Toy.Cooker(Palette.Plum)];
        game.bakingStepUIs = [.. steps.Select(AddStepCard)];
    }

    BakingStepUI AddStepCard(Toy toy, int i)
    {
        var card = Add("Step", new(-8.15f + 1.47f * i, 7.65f, 4.6f), scale: .9f).AddChild("Card");
        var step = card.Add<BakingStepUI>();
        step.stepImageBackground = card.AddRenderer(BakingModels.Card);
        step.stepImage = card.AddChild("Picture", new(0, 0, -.1f)).AddRenderer(new Portrait(toy).CreateTexture(), new(1.2f));
        step.bakeChoice = card.AddChild("Cake", new(.5f, -.55f, -.14f)).AddRenderer(texture: null, new Vector2(.8f), order: 1);
        card.IsActive = false;
        return step;
    }

    void AddCelebration()
    {
        var celebration = Add<CakeCelebration>(name: "Celebration");
        game.celebration = celebration;
        celebration.startPosition = new(2, .75f, 1.2f);
        celebration.targetPosition = new(0, 0, .4f);
        celebration.celebrationCake = celebration.Object.AddChild("Finished cake").Transform;
        celebration.bunting = celebration.Object.AddChild("Above", new(0, 14.6f, -1)).AddChild("Bunting").Transform;
        celebration.bunting.Object.IsActive = false;
        celebration.celebrationCake.Object.IsActive = false;
        foreach (float x in new[] { -12, -4, 4, 12 }) Add(Toy.Bunting(), new(x, 0, 0), scale: 1.6f, parent: celebration.bunting);
        celebration.confetti = [AddConfettiCannon(side: -1), AddConfettiCannon(side: 1)];
    }

    ParticleSystem AddConfettiCannon(int side)
    {
        var cannon = Add(ParticleEffect.Confetti, new(6 * side, 0, -2));
        cannon.Transform.RotateInWorld(z: 22 * side);
        return cannon.Require<ParticleSystem>();
    }

    void AddWheel()
    {
        var screen = Add("Cake wheel", new(0, 4.85f, -2.6f), new(CameraPitch, 0, 0)).Add<CakeSelectionScreen>();
        game.cakeSelectionScreen = screen;
        var wheel = screen.Object.AddChild("Wheel");
        wheel.IsActive = false;
        wheel.AddRenderer(BakingModels.Wheel);
        screen.selectionGroup = wheel.Transform;
        screen.stand = Add("Wheel's stand", new(0, 0, -2.3f)).AddRenderer(BakingModels.WheelStand).Transform;
        screen.foregroundWheelImage = wheel.AddChild("Cover", new(0, 0, -.25f)).AddRenderer(UiTextures.Disc, new(4.1f), order: 2);
        screen.foregroundWheelImage.Colour = ((RgbaColour)Palette.Milk).WithAlpha(0);

        AddCakeChoices(screen);
    }

    void AddCakeChoices(CakeSelectionScreen screen)
    {
        var sifting = FoodSounds.Book.GetClip("flour_loop");
        var flour = AddPourable(BakingModels.Flour, Palette.Milk, sifting);
        var sugar = AddPourable(BakingModels.Sugar, Palette.Blossom.Mix(Palette.Milk, .6f), sifting);
        var cocoa = AddPourable(BakingModels.Cocoa, Palette.Cocoa, sifting);
        var milk = AddPourable(Toy.MilkBottle(Palette.Sky), Palette.Milk, Sound.GetClip("milk_pour_loop"));
        var butter = AddSolid(BakingModels.Butter);
        var egg = AddEgg();
        Recipe[] recipes =
        [
            new("Strawberry cake", Palette.Blossom, Palette.Milk, Toy.Strawberry(), FruitSize: 1.3f, [flour, egg, milk]),
            new("Chocolate cake", Palette.Cocoa, Palette.Straw, Toy.Cherries(), FruitSize: 1.2f, [flour, egg, cocoa, butter, milk]),
            new("Carrot cake", Palette.Carrot, Palette.Milk, Toy.Carrot(), FruitSize: .8f, [flour, egg, sugar, butter]),
            new("Lemon cake", Palette.Honey, Palette.Lime, Toy.Lemon(), FruitSize: 1, [flour, egg, sugar]),
            new("Blueberry cake", Palette.Plum.Mix(Palette.Sky, .3f), Palette.Milk, Toy.Blueberry(), FruitSize: 1.7f,
                [flour, egg, milk, butter]),
        ];
        var directions = Angle.Directions(recipes.Length, startAngle: 90);
        screen.cakeChoicePositions = [.. recipes.Zip(directions, (recipe, direction) => AddCakeChoice(screen, recipe, direction))];
    }

    /// <summary>Adds a cake to the wheel. Returns the transform that holds it there.</summary>
    /// <param name="direction">Direction from the centre of the wheel to the cake.</param>
    Transform AddCakeChoice(CakeSelectionScreen screen, Recipe recipe, Vector2 direction)
    {
        const float DistanceFromCentre = 1.22f;
        const float PictureSize = 1.22f;
        var cake = recipe.CreateCake();
        var holder = screen.selectionGroup.Object.AddChild("Holder", new(direction * DistanceFromCentre, -.16f));
        var choice = holder.AddChild(recipe.Name).Add<TimeToBakeChoice>();
        choice.CakeSprite = new Portrait(cake) { Width = 512, Pitch = 18 }.CreateTexture();
        choice.Object.AddRenderer(choice.CakeSprite, new(PictureSize));
        choice.Object.WithBoxCollider(new(1.3f, 1.3f, .1f));
        choice.CakeSplatterColours = [recipe.Icing.Mix(Palette.Straw, .3f), recipe.Icing];
        choice.Ingredients = [.. recipe.BaseIngredients, AddSolid(recipe.Fruit)];
        choice.FinalCake = Add(cake, scale: 3.2f, parent: game.celebration.celebrationCake);
        choice.FinalCake.WithBoxCollider(new(2, 1.6f, 2), new(0, .8f, 0)).AddTapResponse(sound: "vo_kid_yum");
        choice.FinalCake.IsActive = false;
        return holder.Transform;
    }

    SceneObject AddSolid(Toy toy) => AddIngredient<Ingredients>(toy).parentObject;

    SceneObject AddPourable(Toy toy, Colour colour, SoundClip sound)
    {
        var bag = AddIngredient<TippingIngredient>(toy);
        bag.pouringLoop = sound;
        bag.smoke = puff;
        bag.stream = bag.Object.AddChild("Opening", new(0, .75f, 0)).Add<ParticleSystem>(particles =>
        {
            particles.Model = ParticleArt.Crumb;
            particles.StartColourChoices = [colour];
            particles.Rate = 0;
            particles.Shape = EmissionShape.Cone(angle: 6, radius: .16f);
            particles.Size = (.12f, .26f);
        });
        return bag.parentObject;
    }

    SceneObject AddEgg()
    {
        var egg = AddIngredient<EggIngredient>("Egg");
        var visual = egg.ingredientsImage.Object;
        egg.rightShell = visual.AddChild("Right half", new(0, .65f, 0)).AddRenderer(BakingModels.HalfShell).Transform;
        egg.leftShell = visual.AddChild("Left half", new(0, .65f, 0)).AddRenderer(BakingModels.HalfShell.Mirrored()).Transform;
        egg.yolk = visual.AddChild("Yolk").AddRenderer(BakingModels.Yolk).Transform;
        egg.yolk.Object.IsActive = false;
        return egg.parentObject;
    }

    /// <summary>Creates an ingredient whose model is scaled to fit its shelf, and stands on it.</summary>
    T AddIngredient<T>(Toy toy) where T : Ingredients, new()
    {
        var ingredient = AddIngredient<T>(toy.Name);
        var bounds = toy.Model![DetailLevel.Far].Bounds;
        float width = bounds.Max.X - bounds.Min.X;
        float height = bounds.Max.Y - bounds.Min.Y;
        float scale = IngredientSize / MathF.Max(width, height);
        Vector3 position = new(-bounds.Centre.X * scale, ShelfY - bounds.Min.Y * scale, 0);
        ingredient.ingredientsImage.Object.AddChild("Model", position, scale: scale).AddRenderer(toy.Model);
        return ingredient;
    }

    T AddIngredient<T>(string name) where T : Ingredients, new()
    {
        var place = AddToyTemplate($"Place of {name}");
        var ingredient = place.AddChild(name).Add<T>();
        ingredient.emptyImage = place.AddChild("Mat", new(0, -.81f, 0)).AddRenderer(BakingModels.Mat).Transform;
        ingredient.parentObject = place;
        ingredient.ingredientsImage = ingredient.Object.AddChild("Look").Transform;
        ingredient.Object.WithBoxCollider(new(1.9f, 2, 1));
        return ingredient;
    }

    /// <summary>Cake that the player can choose.</summary>
    /// <param name="Trim">Colour of the decoration on the icing.</param>
    /// <param name="BaseIngredients">Ingredients that the cake needs in addition to its fruit.</param>
    sealed record Recipe(string Name, Colour Icing, Colour Trim, Toy Fruit, float FruitSize, SceneObject[] BaseIngredients)
    {
        public Toy CreateCake() => BakingModels.CreateCake(Name, Icing, Trim, Fruit, FruitSize);
    }
}
