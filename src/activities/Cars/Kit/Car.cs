namespace Mobbi.Cars;

/// <summary>
/// A whole car: a base with a top on its deck. <see cref="ComponentType_Base"/> is on the object itself, and
/// <see cref="ComponentType_Top"/> below it.
/// </summary>
public sealed record Car(CarSelector.BaseType Base, CarSelector.TopType Top) : IDesign
{
    public string Name => $"{Top} on {Base}";

    public void Furnish(SceneObject thing)
    {
        CarBases.All[Base].Furnish(thing);
        CarTops.All[Top].Furnish(thing.The<ComponentType_Base>().Peg.Object.Child("Top"));
    }
}
