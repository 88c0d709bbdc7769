namespace Toybox.Toys.Household;

/// <summary>Prefab of a flower pot with a tall and a short flower that spin when tapped.</summary>
/// <example section="Touch reactions" seen="HomeSweetHome/Day">`Add(new PotOfFlowers&lt;T&gt;(…))`</example>
public sealed record PotOfFlowers<T>(Colour Top, Colour Bottom) : IPrefab where T : SpinningFlowers, new()
{
    string IPrefab.Name => "Flowers";

    public void Build(SceneObject sceneObject)
    {
        FlowerModels.Pot.Build(sceneObject);
        sceneObject.Add<T>(flowers =>
        {
            flowers.topFlower = AddFlower(Top, new(-.35f, 2.1f, .25f));
            flowers.bottomFlower = AddFlower(Bottom, new(.45f, 1.5f, -.3f));
        });

        Transform AddFlower(Colour petals, Vector3 position)
        {
            var flower = sceneObject.AddChild("Flower", position);
            flower.Add<ModelRenderer>(renderer =>
            {
                renderer.Model = FlowerModels.Flower;
                renderer.Colour = petals;
            });
            return flower.Transform;
        }
    }
}
