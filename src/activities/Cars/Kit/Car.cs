namespace Mobbi.Cars;

/// <summary>
/// A whole car: a base with a top on its deck. <see cref="ComponentType_Base"/> is on the object itself, and
/// <see cref="ComponentType_Top"/> below it.
/// </summary>
public sealed record Car(CarSelector.BaseType Base, CarSelector.TopType Top) : IPrefab
{
    public string Name => $"{Top} on {Base}";

    public void Build(SceneObject sceneObject)
    {
        CarBases.All[Base].Build(sceneObject);
        CarTops.All[Top].Build(sceneObject.Require<ComponentType_Base>().Peg.Object.AddChild("Top"));
    }
}
