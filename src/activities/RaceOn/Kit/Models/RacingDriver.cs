namespace Mobbi.RacingCars;

/// <summary>The template of a driver.</summary>
sealed record RacingDriver(CarSelector.CharacterType Type) : IDesign
{
    public string Name => HeadModels.Drivers[(int)Type - 1].Name;

    public void Furnish(SceneObject thing)
    {
        HeadModels.Drivers[(int)Type - 1].Furnish(thing);
        thing.With<CarComponentCharacter>(driver =>
        {
            driver.characterType = Type;
            driver.Face = thing.The<BrickHeadFace>();
        });
    }
}
