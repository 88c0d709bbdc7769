namespace Mobbi.RacingCars;

/// <summary>Prefabs of all car parts, shared by the cars in a scene.</summary>
sealed class CarPartLibrary
{
    readonly List<CarComponentBody> bodies;
    readonly List<CarComponentWheels> wheels;
    readonly List<CarComponentCharacter> characters;

    /// <summary>Creates the prefabs of all car parts in a scene, as inactive objects.</summary>
    /// <param name="isTouchable">
    /// Whether each part has its own touch collider. If false, touches reach the object on which the car is mounted.
    /// </param>
    public CarPartLibrary(Scene scene, bool isTouchable = true)
    {
        var parent = scene.Add("Car parts");
        parent.IsActive = false;
        bodies = AddPrefabs<CarComponentBody>(
            Enum.GetValues<CarSelector.BodyType>()[1..].Select(static type => new CarBodyPrefab(type)));
        wheels = AddPrefabs<CarComponentWheels>(
            Enum.GetValues<CarSelector.WheelType>()[1..].Select(static type => new CarWheelsPrefab(type)));
        characters = AddPrefabs<CarComponentCharacter>(
            Enum.GetValues<CarSelector.CharacterType>()[1..].Select(static type => new DriverPrefab(type)));
        if (!isTouchable) parent.DisableColliders();

        List<T> AddPrefabs<T>(IEnumerable<IPrefab> parts) where T : Component =>
            [.. parts.Select(part => scene.Add(part, parent: parent.Transform).Require<T>())];
    }

    /// <summary>Adds a component that builds a car from these prefabs.</summary>
    public T AddBuilder<T>(SceneObject car) where T : CarComponentBuilder, new() => car.Add<T>(builder =>
    {
        builder.bodyTypes = bodies;
        builder.wheelTypes = wheels;
        builder.characterTypes = characters;
    });
}
