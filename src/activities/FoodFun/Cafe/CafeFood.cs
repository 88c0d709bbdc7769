namespace Mobbi.FoodFun;

/// <summary>Creates the prefabs for the café's food and drinks.</summary>
sealed class CafeFood(CafeScene scene)
{
    /// <summary>Adds food that needs baking before it can be served.</summary>
    public SceneObject[] AddOvenFood() =>
    [
        AddFood(Toy.Cake(Palette.Blossom, Palette.Milk, layers: 2, candles: 0), bitten: null, scale: .72f, crumbs: Palette.Blossom),
        AddFood(Toy.Muffin(), bitten: Toy.Muffin(bites: 2), scale: 2.3f, crumbs: Palette.Ocean),
        AddFood(Toy.Pancakes(), bitten: Toy.Pancakes(count: 2), scale: 1.35f, crumbs: Palette.Carrot),
        AddFood(Toy.Croissant(), bitten: Toy.Croissant(bites: 2), scale: 2, crumbs: Palette.Carrot),
    ];

    /// <summary>Adds a food prefab.</summary>
    /// <param name="bitten">Appearance after the first bite, or null to shrink the food instead.</param>
    /// <param name="crumbs">Colour of the crumbs.</param>
    SceneObject AddFood(Toy toy, Toy? bitten, float scale, Colour crumbs)
    {
        var food = AddItem<FoodItem>(toy, scale, crumbs);
        food.bittenModel = bitten?.Model;
        food.steam = scene.AddSteam(food.Object, height: .9f);
        return food.Object;
    }

    T AddItem<T>(Toy toy, float scale, Colour crumbs) where T : CafeItem, new()
    {
        var item = scene.AddToyTemplate(toy.Name).Add<T>();
        item.animator = scene.AddVisual(item.Object, toy, scale: scale)
            .Add<Animator>(static animator => animator.Controller = FoodAnimators.Item);
        item.skinColor = crumbs;
        item.pulpColor = Palette.Straw;
        item.holdInHandsRef = item.Object.AddChild("Grip", new(0, .3f, .35f), new(0, 180, 0)).Transform;
        item.dragGrip = item.Object.AddChild("Middle", new(0, .5f, 0)).Transform;
        item.Object.WithBoxCollider(new(1.6f, 1.4f, 1.4f), new(0, .65f, 0));
        return item;
    }

    /// <summary>Adds food that can be served immediately.</summary>
    public SceneObject[] AddReadyFood()
    {
        SceneObject[] templates =
        [
            AddFood(Toy.Cupcake(), bitten: Toy.Cupcake(bites: 2), scale: 2, crumbs: Palette.Blossom),
            AddFood(Toy.Doughnut(Palette.Cocoa), bitten: Toy.Doughnut(Palette.Cocoa, bites: 2), scale: 2, crumbs: Palette.Cocoa),
            AddFood(Toy.CakeSlice(), bitten: Toy.CakeSlice(bites: 2), scale: 1.7f, crumbs: Palette.Blossom),
        ];
        foreach (var template in templates) template.Require<FoodItem>().IsReadyToServe = true;
        return templates;
    }

    /// <summary>Adds drinks in three colours.</summary>
    public SceneObject[] AddDrinks() => [AddDrink(Palette.Blossom), AddDrink(Palette.Lime), AddDrink(Palette.Cocoa)];

    SceneObject AddDrink(Colour colour)
    {
        var drink = AddItem<DrinkItem>(CafeModels.CreateDrink(colour), scale: 1, crumbs: colour);
        drink.IsReadyToServe = true;
        // The character holds the drink near its upper end, so that the straw reaches the mouth and the face stays visible.
        drink.holdInHandsRef!.LocalPosition = new(0, .85f, .35f);
        drink.creamTop = drink.animator.Object.AddChild("Cream").AddRenderer(CafeModels.Cream).Object;
        drink.IsMixed = false;
        return drink.Object;
    }

    /// <summary>Adds the pot for mixing batter.</summary>
    public SceneObject AddPot()
    {
        var pot = AddItem<Pot>(CafeModels.Pot, scale: 1, crumbs: Palette.Straw);
        pot.lumps = pot.animator.Object.AddChild("Lumps").AddRenderer(CafeModels.Lumps).Object;
        pot.batter = pot.animator.Object.AddChild("Batter").AddRenderer(CafeModels.Batter).Object;
        pot.IsMixed = false;
        return pot.Object;
    }
}
