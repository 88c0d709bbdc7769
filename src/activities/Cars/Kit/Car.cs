namespace Mobbi.Cars;

/// <summary>
/// Prefab of a complete car: a base with a top. Adds a <see cref="ComponentType_Base"/> to the object itself, and a
/// <see cref="ComponentType_Top"/> to one of its descendants.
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
