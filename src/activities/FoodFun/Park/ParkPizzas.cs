namespace Mobbi.FoodFun;

/// <summary>Creates the prefabs of the chef's pizzas.</summary>
static class ParkPizzas
{
    /// <summary>Scale of the pizzas.</summary>
    const float Size = 1.35f;

    /// <summary>Adds a pizza prefab.</summary>
    /// <param name="topping">Topping of the pizza, or null for a plain one.</param>
    public static SceneObject AddTemplate(ParkScene scene, Topping? topping)
    {
        var sceneObject = scene.AddToyTemplate("Pizza");
        var pizza = sceneObject.Add<Pizza>();
        pizza.model = scene.AddVisual(sceneObject, Toy.Pizza(topping), scale: Size).Transform;
        pizza.holdInHandsRef = sceneObject.AddChild("Grip", new(0, -.05f, -.8f)).Transform;
        pizza.steam = scene.AddSteam(sceneObject, height: .7f);
        sceneObject.WithBoxCollider(new(2.5f, .8f, 2.3f), new(0, .2f, 0));
        return sceneObject;
    }
}
