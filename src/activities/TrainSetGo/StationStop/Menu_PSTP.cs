using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Creates the food and drinks of the café, which are oversized for small fingers. Figures drink on their own, but take a bite of food only
/// when the player taps it.
/// </summary>
static class Menu_PSTP
{
    const int Bites = 3;
    const float JuiceSize = 1.35f;

    static readonly (string Name, Func<int, Toy> CreateLook, float Size, Colour Crumbs, Colour OtherCrumbs)[] dishes =
    [
        ("Burger", Toy.Burger, 1.45f, Palette.Carrot, Palette.Cocoa),
        ("Cupcake", static bites => Toy.Cupcake(bites: bites), 1.9f, Palette.Blossom, Palette.Straw),
        ("Melon", Toy.WatermelonSlice, 1.6f, Palette.Poppy, Palette.Leaf),
        ("Apple", static bites => Toy.Apple(bites: bites), 1.7f, Palette.Poppy, Palette.Milk),
    ];

    static readonly (string Name, Colour Colour)[] juices = [("Orange juice", Palette.Carrot), ("Berry juice", Palette.Berry)];

    /// <summary>
    /// Builds the models of the café's food and drinks on a background thread, because this takes long. Exceptions are thrown again when
    /// the café needs the models.
    /// </summary>
    public static void PreloadModels()
    {
        foreach (var dish in dishes)
            foreach (int bites in Enumerable.Range(0, Bites)) Task.Run(() => dish.CreateLook(bites));
    }

    /// <summary>Creates the inactive prefabs of food and drinks, from which orders are copied.</summary>
    public static List<BaseProp> CreatePrefabs(FoodCounter_PSTP counter) =>
    [
        .. dishes.Select(dish => CreateTemplate<Dish>(counter, dish.Name, dish.CreateLook(0), dish.Size, HoldPosition.RightHand,
            sceneObject => AddFood(sceneObject, dish.CreateLook, dish.Crumbs, dish.OtherCrumbs))),
        .. juices.Select(juice => CreateTemplate<Juice_TSG>(counter, juice.Name, Toy.Juice(juice.Colour), JuiceSize, HoldPosition.LeftHand,
            sceneObject => AddDrink(sceneObject, juice.Colour))),
    ];

    static void AddFood(SceneObject sceneObject, Func<int, Toy> createLook, Colour crumbs, Colour otherCrumbs)
    {
        var food = sceneObject.Add<Food>(food =>
        {
            food.color1 = crumbs;
            food.color2 = otherCrumbs;
        });
        food.numBitesRequiredToConsume = Bites;
        sceneObject.Add<BiteStages>(stages => stages.getToy = createLook);
    }

    static void AddDrink(SceneObject sceneObject, Colour colour) => sceneObject.Add<Drink>(drink =>
    {
        drink.color1 = colour;
        drink.color2 = Palette.Milk;
    });

    static BaseProp CreateTemplate<T>(FoodCounter_PSTP counter, string name, Toy look, float size, HoldPosition hand,
        Action<SceneObject> addContent) where T : Dish, new()
    {
        var sceneObject = counter.Object.AddChild(name);
        sceneObject.IsActive = false;
        sceneObject.Add<SphereCollider>(collider =>
        {
            collider.Centre = new(0, .4f, 0);
            collider.Radius = .7f;
        });
        var visual = look.Instantiate(sceneObject.Transform);
        visual.Transform.LocalScale = new(size);
        visual.Add<StaysUpright>();
        addContent(sceneObject);
        return sceneObject.Add<T>(dish =>
        {
            dish.counter = counter;
            dish.holdPosition = hand;
        });
    }
}
