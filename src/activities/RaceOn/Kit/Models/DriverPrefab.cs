namespace Mobbi.RacingCars;

/// <summary>Prefab of a racing car's driver.</summary>
sealed record DriverPrefab(CarSelector.CharacterType Type) : IPrefab
{
    public string Name => HeadPrefabs.Drivers[Type].Name;

    public void Build(SceneObject sceneObject)
    {
        HeadPrefabs.Drivers[Type].Build(sceneObject);
        sceneObject.Add<CarComponentCharacter>(driver =>
        {
            driver.characterType = Type;
            driver.Face = sceneObject.Require<BrickHeadFace>();
        });
    }
}
