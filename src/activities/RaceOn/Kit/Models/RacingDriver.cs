namespace Mobbi.RacingCars;

/// <summary>The template of a driver.</summary>
sealed record RacingDriver(CarSelector.CharacterType Type) : IPrefab
{
    public string Name => HeadModels.Drivers[(int)Type - 1].Name;

    public void Build(SceneObject thing)
    {
        HeadModels.Drivers[(int)Type - 1].Build(thing);
        thing.Add<CarComponentCharacter>(driver =>
        {
            driver.characterType = Type;
            driver.Face = thing.Require<BrickHeadFace>();
        });
    }
}
