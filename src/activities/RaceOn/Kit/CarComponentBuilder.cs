namespace Mobbi.RacingCars;

/// <summary>
/// Puts a racing car together from copies of three templates: wheels first, since they say where the body and the driver go. A part that is
/// not named is that of the child's own car.
/// </summary>
public class CarComponentBuilder : Component
{
    static readonly Vector3 halfTurn = new(0, 180, 0);

    /// <summary>One template of each type, in the order of the types.</summary>
    public List<CarComponentBody> bodyTypes = [];

    /// <inheritdoc cref="bodyTypes"/>
    public List<CarComponentWheels> wheelTypes = [];

    /// <inheritdoc cref="bodyTypes"/>
    public List<CarComponentCharacter> characterTypes = [];

    /// <summary>There once a car has been put together.</summary>
    public CarComponentBody Body { get; set; } = null!;

    /// <inheritdoc cref="Body"/>
    public CarComponentWheels Wheels { get; set; } = null!;

    /// <inheritdoc cref="Body"/>
    public CarComponentCharacter Character { get; set; } = null!;

    public void GenerateCar() =>
        GenerateCar(CarSelector.BodyType.None, CarSelector.WheelType.None, CarSelector.CharacterType.None);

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
        Take(Body);
        Take(Wheels);
        Take(Character);
    }

    public virtual void InstantiateBody(CarSelector.BodyType type)
    {
        Take(Body);
        var chosen = CarSelector.GetPlayerDefinedCar().Body;
        if (type != CarSelector.BodyType.None) chosen = type;
        Body = CreateFrom(bodyTypes.Find(body => body.bodyType == chosen)!);
        Body.Transform.LocalAngles = halfTurn;
        Body.Transform.Position = Wheels.wheelTopPosition.Position;
    }

    public virtual CarComponentWheels InstantiateWheels(CarSelector.WheelType type)
    {
        Take(Wheels);
        var chosen = CarSelector.GetPlayerDefinedCar().Wheels;
        if (type != CarSelector.WheelType.None) chosen = type;
        Wheels = CreateFrom(wheelTypes.Find(wheels => wheels.wheelType == chosen)!);
        if (Body.OrNull() is { } body) body.Transform.Position = Wheels.wheelTopPosition.Position;
        return Wheels;
    }

    public virtual void InstantiateCharacter(CarSelector.CharacterType type)
    {
        Take(Character);
        var chosen = CarSelector.GetPlayerDefinedCar().Character;
        if (type != CarSelector.CharacterType.None) chosen = type;
        Character = CreateFrom(characterTypes.Find(character => character.characterType == chosen)!);
        Character.Transform.LocalAngles = halfTurn;
        Character.Transform.Position = Wheels.wheelHeadPosition.Position;
    }

    public void SetWheelsSpeed(float speed)
    {
        if (Wheels.OrNull()?.Get<CarWheels>() is { } wheels) wheels.speed = speed;
    }

    public void SetWheelsDirection(float degrees)
    {
        if (Wheels.OrNull()?.Get<CarWheels>() is { } wheels) wheels.Direction = degrees;
    }

    // It must not be seen beside its successor until the frame ends.
    static void Take(CarComponent? part)
    {
        if (part.OrNull() is not { } old) return;
        old.Object.IsActive = false;
        old.Object.Destroy();
    }

    T CreateFrom<T>(T template) where T : CarComponent
    {
        var part = template.Object.Copy(Transform, isActive: true);
        part.Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        return part.Require<T>();
    }
}
