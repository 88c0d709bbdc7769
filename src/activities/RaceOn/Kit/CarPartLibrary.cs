namespace Mobbi.RacingCars;

/// <summary>The sleeping templates of all parts, which all cars of a place share.</summary>
sealed class CarPartLibrary
{
    readonly List<CarComponentBody> bodies;
    readonly List<CarComponentWheels> wheels;
    readonly List<CarComponentCharacter> characters;

    /// <param name="isTouchable">Else fingers meet only what the cars are put on.</param>
    public CarPartLibrary(Scene scene, bool isTouchable = true)
    {
        var shelf = scene.Add("Car parts");
        shelf.IsActive = false;
        bodies = Stock<CarComponentBody>(Enum.GetValues<CarSelector.BodyType>()[1..].Select(static type => new RacingBody(type)));
        wheels = Stock<CarComponentWheels>(Enum.GetValues<CarSelector.WheelType>()[1..].Select(static type => new RacingWheels(type)));
        characters = Stock<CarComponentCharacter>(Enum.GetValues<CarSelector.CharacterType>()[1..].Select(static type =>
            new RacingDriver(type)));
        if (!isTouchable) shelf.Untouchable();

        List<T> Stock<T>(IEnumerable<IPrefab> parts) where T : Component =>
            [.. parts.Select(part => scene.Add(part, parent: shelf.Transform).Require<T>())];
    }

    /// <summary>Lets an object build cars.</summary>
    public T AddBuilder<T>(SceneObject car) where T : CarComponentBuilder, new() => car.Add<T>(builder =>
    {
        builder.bodyTypes = bodies;
        builder.wheelTypes = wheels;
        builder.characterTypes = characters;
    });
}
