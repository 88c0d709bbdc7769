namespace Mobbi.RacingCars;

/// <summary>
/// Builds a racing car from prefabs of the wheels, body and driver. The wheels come first, because they determine the positions of the body
/// and driver. <c>None</c> as the type of a part stands for the corresponding part of the player's car.
/// </summary>
public class CarComponentBuilder : Component
{
    static readonly Vector3 halfTurn = new(0, 180, 0);

    /// <summary>Car body prefabs, one for each <see cref="CarSelector.BodyType"/>.</summary>
    public List<CarComponentBody> bodyTypes = [];

    /// <summary>Wheel prefabs, one for each <see cref="CarSelector.WheelType"/>.</summary>
    public List<CarComponentWheels> wheelTypes = [];

    /// <summary>Driver prefabs, one for each <see cref="CarSelector.CharacterType"/>.</summary>
    public List<CarComponentCharacter> characterTypes = [];

    /// <summary>Body of the current car, or null until a car has been built.</summary>
    public CarComponentBody Body { get; set; } = null!;

    /// <summary>Wheels of the current car, or null until a car has been built.</summary>
    public CarComponentWheels Wheels { get; set; } = null!;

    /// <summary>Driver of the current car, or null until a car has been built.</summary>
    public CarComponentCharacter Character { get; set; } = null!;

    /// <summary>Builds the player's car. Replaces the current car, if any.</summary>
    public void GenerateCar() =>
        GenerateCar(CarSelector.BodyType.None, CarSelector.WheelType.None, CarSelector.CharacterType.None);

    /// <summary>Builds a car from the given parts. Replaces the current car, if any.</summary>
    public void GenerateCar(CarSelector.BodyType body, CarSelector.WheelType wheels, CarSelector.CharacterType character)
    {
        ClearCar();
        InstantiateWheels(wheels);
        InstantiateBody(body);
        InstantiateCharacter(character);
    }

    public void RandomCar()
    {
        var (body, wheels, character) = CarSelector.GetRandomCar();
        GenerateCar(body, wheels, character);
    }

    public void ClearCar()
    {
        DestroyPart(Body);
        DestroyPart(Wheels);
        DestroyPart(Character);
    }

    public virtual void InstantiateBody(CarSelector.BodyType type)
    {
        var chosenType = ChooseType(type, CarSelector.GetPlayerDefinedCar().Body);
        Body = Replace(Body, bodyTypes.Find(body => body.bodyType == chosenType));
        PlaceOnWheels(Body, Wheels.wheelTopPosition);
    }

    public virtual CarComponentWheels InstantiateWheels(CarSelector.WheelType type)
    {
        var chosenType = ChooseType(type, CarSelector.GetPlayerDefinedCar().Wheels);
        Wheels = Replace(Wheels, wheelTypes.Find(wheels => wheels.wheelType == chosenType));
        if (Body.AliveOrNull() is { } body) body.Transform.Position = Wheels.wheelTopPosition.Position;
        return Wheels;
    }

    public virtual void InstantiateCharacter(CarSelector.CharacterType type)
    {
        var chosenType = ChooseType(type, CarSelector.GetPlayerDefinedCar().Character);
        Character = Replace(Character, characterTypes.Find(character => character.characterType == chosenType));
        PlaceOnWheels(Character, Wheels.wheelHeadPosition);
    }

    public void SetWheelsSpeed(float speed) => GetRollingWheels()?.speed = speed;

    /// <summary>Sets the steering angle of the front wheels.</summary>
    /// <param name="degrees">Steering angle, in degrees. Positive to the right.</param>
    public void SetWheelsDirection(float degrees) => GetRollingWheels()?.Direction = degrees;

    /// <summary>Returns <paramref name="type"/>, or <paramref name="playerType"/> if the type is <c>None</c>.</summary>
    static T ChooseType<T>(T type, T playerType) where T : struct, Enum =>
        EqualityComparer<T>.Default.Equals(type, default) ? playerType : type;

    static void PlaceOnWheels(CarComponent part, Transform marker)
    {
        part.Transform.LocalEulerAngles = halfTurn;
        part.Transform.Position = marker.Position;
    }

    static void DestroyPart(CarComponent? part)
    {
        if (part.AliveOrNull() is not { } existingPart) return;
        // The object only disappears at the end of the frame, so hide it until then.
        existingPart.Object.IsActive = false;
        existingPart.Object.Destroy();
    }

    CarWheels? GetRollingWheels() => Wheels.AliveOrNull()?.Get<CarWheels>();

    /// <summary>Replaces a part of the car and returns the new one.</summary>
    /// <param name="part">Current part, or null.</param>
    /// <param name="prefab">Prefab of the new part. Throws an exception if null, which means that there is no part of the chosen
    /// type.</param>
    T Replace<T>(T? part, T? prefab) where T : CarComponent
    {
        DestroyPart(part);
        if (prefab is null) throw new InvalidOperationException($"There is no {typeof(T).Name} of the chosen type.");
        var copy = prefab.Object.Copy(Transform, isActive: true);
        copy.Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        return copy.Require<T>();
    }
}
