namespace Mobbi.FoodFun;

/// <summary>Creates the ingredient prefabs. Ingredients stand on the rack until the player adds them to the bowl.</summary>
/// <param name="puff">Puff of smoke in which an empty package disappears.</param>
sealed class IngredientPrefabs(FoodFunSubScene scene, ParticleSystem puff)
{
    /// <summary>Size that ingredient models are scaled to so that they fit on a shelf, in units.</summary>
    const float IngredientSize = 1.65f;

    /// <summary>Height of the shelf relative to the ingredient standing on it, in units.</summary>
    const float ShelfY = -.8f;

    /// <summary>Adds an ingredient that drops into the bowl in one piece.</summary>
    public SceneObject AddSolid(Toy toy) => AddIngredient<Ingredients>(toy).parentObject;

    /// <summary>Creates an ingredient, with its model scaled to fit the shelf and standing on it.</summary>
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
        var place = scene.AddToyTemplate($"{name} slot");
        var ingredient = place.AddChild(name).Add<T>();
        ingredient.emptyImage = place.AddChild("Mat", new(0, ShelfY - .01f, 0)).AddRenderer(BakingModels.Mat).Transform;
        ingredient.parentObject = place;
        ingredient.ingredientsImage = ingredient.Object.AddChild("Look").Transform;
        ingredient.Object.WithBoxCollider(new(1.9f, 2, 1));
        return ingredient;
    }

    /// <summary>Adds an ingredient that is poured from its bag or bottle.</summary>
    public SceneObject AddPourable(Toy toy, Colour colour, SoundClip sound)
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

    /// <summary>Adds an egg with a shell that cracks in two.</summary>
    public SceneObject AddEgg()
    {
        var egg = AddIngredient<EggIngredient>("Egg");
        var visual = egg.ingredientsImage.Object;
        egg.rightShell = visual.AddChild("Right half", new(0, .65f, 0)).AddRenderer(BakingIngredientModels.HalfShell).Transform;
        egg.leftShell = visual.AddChild("Left half", new(0, .65f, 0)).AddRenderer(BakingIngredientModels.HalfShell.Mirrored()).Transform;
        egg.yolk = visual.AddChild("Yolk").AddRenderer(BakingIngredientModels.Yolk).Transform;
        egg.yolk.Object.IsActive = false;
        return egg.parentObject;
    }
}
