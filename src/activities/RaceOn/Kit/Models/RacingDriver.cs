namespace Mobbi.RacingCars;

/// <summary>Prefab of a racing car's driver.</summary>
sealed record RacingDriver(CarSelector.CharacterType Type) : IPrefab
{
    public string Name => HeadModels.Drivers[(int)Type - 1].Name;

    public void Build(SceneObject sceneObject)
    {
        HeadModels.Drivers[(int)Type - 1].Build(sceneObject);
        sceneObject.Add<CarComponentCharacter>(driver =>
        {
            driver.characterType = Type;
            driver.Face = sceneObject.Require<BrickHeadFace>();
        });
    }
}
