namespace Mobbi.ConstructionSite;

/// <summary>Builds the prefabs of the meals that the cook serves. Meals get smaller with each bite.</summary>
static class MealPrefab
{
    /// <summary>Adds the prefab of a meal.</summary>
    /// <param name="meal">Returns the model of the meal after the given number of bites.</param>
    /// <param name="skin">Colour of the crumbs from the outside of the meal.</param>
    /// <param name="pulp">Colour of the crumbs from the inside of the meal.</param>
    public static SceneObject AddMeal(this SubScene scene, Func<int, Toy> meal, Colour skin, Colour pulp)
    {
        var sceneObject = SubScene.MakeTemplate(scene.Add(meal(0).Name));
        sceneObject.Transform.Sizing = Sizing.Toy;
        var food = sceneObject.WithBoxCollider(new(1.9f, 1.7f, 1.5f), new(0, .6f, 0), isTrigger: true).Add<FoodItem>();
        food.modelRenderer = scene.Add(meal(0), scale: 1.75f, parent: sceneObject.AddChild("Holder").Transform).Require<ModelRenderer>();
        food.biteModels = [meal(1).Model!, meal(2).Model!];
        food.skinColor = skin;
        food.pulpColor = pulp;
        food.holdInHandsRef = sceneObject.AddChild("Hold point", new(0, .25f, -.2f)).Transform;
        food.dragGrip = sceneObject.AddChild("Drag grip", new(0, .4f, 0)).Transform;
        food.sauceSplashParticles =
            scene.Add(SiteModels.CreateDrops(Palette.Poppy), new(0, .7f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
        return sceneObject;
    }
}
