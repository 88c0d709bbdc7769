namespace Mobbi.FoodFun;

/// <summary>Creates the cakes for the selection wheel, each with its ingredients and a 3D model of the finished cake.</summary>
sealed class CakeChoices(FoodFunSubScene scene, IngredientPrefabs ingredients, CakeCelebration celebration)
{
    /// <summary>Adds the five cakes to the selection wheel.</summary>
    public void AddTo(CakeSelectionScreen screen)
    {
        var sifting = FoodSounds.Book.GetClip("flour_loop");
        var flour = ingredients.AddPourable(BakingIngredientModels.Flour, Palette.Milk, sifting);
        var sugar = ingredients.AddPourable(BakingIngredientModels.Sugar, Palette.Blossom.Mix(Palette.Milk, .6f), sifting);
        var cocoa = ingredients.AddPourable(BakingIngredientModels.Cocoa, Palette.Cocoa, sifting);
        var milk = ingredients.AddPourable(Toy.MilkBottle(Palette.Sky), Palette.Milk, Sound.GetClip("milk_pour_loop"));
        var butter = ingredients.AddSolid(BakingIngredientModels.Butter);
        var egg = ingredients.AddEgg();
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

    /// <summary>Adds a cake to the selection wheel, and returns the transform that holds it.</summary>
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
        choice.Ingredients = [.. recipe.BaseIngredients, ingredients.AddSolid(recipe.Fruit)];
        choice.FinalCake = scene.Add(cake, scale: 3.2f, parent: celebration.celebrationCake);
        choice.FinalCake.WithBoxCollider(new(2, 1.6f, 2), new(0, .8f, 0)).AddTapResponse(sound: "vo_kid_yum");
        choice.FinalCake.IsActive = false;
        return holder.Transform;
    }

    /// <summary>Recipe for one of the cakes on the selection wheel.</summary>
    /// <param name="Trim">Colour of the decorations on the icing.</param>
    /// <param name="BaseIngredients">Ingredients needed in addition to the fruit.</param>
    sealed record Recipe(string Name, Colour Icing, Colour Trim, Toy Fruit, float FruitSize, SceneObject[] BaseIngredients)
    {
        public Toy CreateCake() => BakingModels.CreateCake(Name, Icing, Trim, Fruit, FruitSize);
    }
}
