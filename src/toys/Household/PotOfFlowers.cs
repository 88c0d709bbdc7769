using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>A pot with a tall and a short flower, which face the way that it does.</summary>
/// <example when="Taps and drags" seen="HomeSweetHome/Day">`Add(new PotOfFlowers&lt;T&gt;(…))`; `SceneObjectClickSpin`</example>
public sealed record PotOfFlowers<T>(Colour Top, Colour Bottom) : IDesign where T : SpinningFlowers, new()
{
    string IDesign.Name => "Flowers";

    public void Furnish(SceneObject thing)
    {
        FlowerModels.Pot.Furnish(thing);
        thing.With<T>(flowers => (flowers.topFlower, flowers.bottomFlower) =
            (Flower(Top, new(-.35f, 2.1f, .25f)), Flower(Bottom, new(.45f, 1.5f, -.3f))));

        Transform Flower(Colour petals, Vector3 at)
        {
            var flower = thing.Child("Flower", at);
            flower.With<ModelRenderer>(look => (look.Model, look.Colour) = (FlowerModels.Flower, petals));
            return flower.Transform;
        }
    }
}
