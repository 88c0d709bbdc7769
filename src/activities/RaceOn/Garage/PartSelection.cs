namespace Mobbi.RacingCars;

/// <summary>Cycles through the bodies, wheels and drivers available for the player's car.</summary>
sealed class PartSelection(SceneController_BYRC garage)
{
    // The type None stands for the part that the player has selected.
    const CarSelector.BodyType SelectedBody = CarSelector.BodyType.None;
    const CarSelector.WheelType SelectedWheels = CarSelector.WheelType.None;
    const CarSelector.CharacterType SelectedCharacter = CarSelector.CharacterType.None;

    int bodyTypeIndex;
    int wheelTypeIndex;
    int characterTypeIndex;

    CarComponentBuilder Car => garage.carComponentBuilder;

    /// <summary>Makes each cycle start from the current part of the player's car.</summary>
    public void SetPointerValues()
    {
        // The prefabs are in the order of the types, but without the first type, None.
        var (body, wheels, character) = CarSelector.GetPlayerDefinedCar();
        bodyTypeIndex = (int)body - 1;
        wheelTypeIndex = (int)wheels - 1;
        characterTypeIndex = (int)character - 1;
    }

    public void SelectNextBody()
    {
        bodyTypeIndex = (bodyTypeIndex + 1) % Car.bodyTypes.Count;
        Save(CarSelector.GetPlayerDefinedCar() with { Body = Car.bodyTypes[bodyTypeIndex].bodyType });
        Car.InstantiateBody(SelectedBody);
    }

    public void SelectNextWheels()
    {
        wheelTypeIndex = (wheelTypeIndex + 1) % Car.wheelTypes.Count;
        Save(CarSelector.GetPlayerDefinedCar() with { Wheels = Car.wheelTypes[wheelTypeIndex].wheelType });
        Car.InstantiateWheels(SelectedWheels);
    }

    public void SelectNextCharacter()
    {
        characterTypeIndex = (characterTypeIndex + 1) % Car.characterTypes.Count;
        Save(CarSelector.GetPlayerDefinedCar() with { Character = Car.characterTypes[characterTypeIndex].characterType });
        Car.InstantiateCharacter(SelectedCharacter);
    }

    static void Save((CarSelector.BodyType Body, CarSelector.WheelType Wheels, CarSelector.CharacterType Character) car) =>
        CarSelector.SetPlayerDefinedCar(car.Body, car.Wheels, car.Character);
}
