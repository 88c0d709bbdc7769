namespace Mobbi.Cars;

/// <summary>
/// Prefab of a whole car: a base with a top on it. The object itself gets a <see cref="ComponentType_Base"/>, and one of its descendants a
/// <see cref="ComponentType_Top"/>.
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
