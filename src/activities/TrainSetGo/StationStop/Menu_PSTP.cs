using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Food and drinks on the café's menu, oversized for small fingers. Figures drink on their own, but take a bite of food only when the
/// player taps it.
/// </summary>
static class Menu_PSTP
{
    const int Bites = 3;
    const float JuiceSize = 1.35f;

    static readonly DishDesign[] dishes =
    [
        new("Burger", Toy.Burger, Size: 1.45f, Crumbs: Palette.Carrot, OtherCrumbs: Palette.Cocoa),
        new("Cupcake", static bites => Toy.Cupcake(bites: bites), Size: 1.9f, Crumbs: Palette.Blossom, OtherCrumbs: Palette.Straw),
        new("Melon", Toy.WatermelonSlice, Size: 1.6f, Crumbs: Palette.Poppy, OtherCrumbs: Palette.Leaf),
        new("Apple", static bites => Toy.Apple(bites: bites), Size: 1.7f, Crumbs: Palette.Poppy, OtherCrumbs: Palette.Milk),
    ];

    static readonly (string Name, Colour Colour)[] juices = [("Orange juice", Palette.Carrot), ("Berry juice", Palette.Berry)];

    /// <summary>
    /// Preloads the models of the food and drinks on a background thread. Exceptions are rethrown when the models are needed.
    /// </summary>
    public static void PreloadModels()
    {
        foreach (var dish in dishes)
        {
            foreach (int bites in Enumerable.Range(0, Bites)) Task.Run(() => dish.CreateToy(bites));
        }
    }

    /// <summary>Creates the inactive prefabs of the food and drinks.</summary>
    public static List<BaseProp> CreatePrefabs(FoodCounter_PSTP counter) =>
    [
        .. dishes.Select(dish => CreatePrefab<Dish>(counter, dish.Name, dish.CreateToy(0), dish.Size, HoldPosition.RightHand,
            sceneObject => AddFood(sceneObject, dish))),
        .. juices.Select(juice => CreatePrefab<Juice_TSG>(counter, juice.Name, Toy.Juice(juice.Colour), JuiceSize, HoldPosition.LeftHand,
            sceneObject => AddDrink(sceneObject, juice.Colour))),
    ];

    static void AddFood(SceneObject sceneObject, DishDesign dish)
    {
        sceneObject.Add<Food>(food =>
        {
            food.color1 = dish.Crumbs;
            food.color2 = dish.OtherCrumbs;
            food.numBitesRequiredToConsume = Bites;
        });
        sceneObject.Add<BiteStages>(stages => stages.getToy = dish.CreateToy);
    }

    static void AddDrink(SceneObject sceneObject, Colour colour) => sceneObject.Add<Drink>(drink =>
    {
        drink.color1 = colour;
        drink.color2 = Palette.Milk;
    });

    static BaseProp CreatePrefab<T>(FoodCounter_PSTP counter, string name, Toy look, float size, HoldPosition hand,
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

    /// <summary>Design of a dish that is eaten bite by bite.</summary>
    /// <param name="CreateToy">Creates the toy of the dish after the given number of bites.</param>
    /// <param name="Size">Scale of the dish.</param>
    /// <param name="Crumbs">First colour of the crumbs that fall with each bite.</param>
    /// <param name="OtherCrumbs">Second colour of the crumbs.</param>
    sealed record DishDesign(string Name, Func<int, Toy> CreateToy, float Size, Colour Crumbs, Colour OtherCrumbs);
}
