using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Prefab of a racing car's chassis with its four wheels.</summary>
sealed record CarWheelsPrefab(CarSelector.WheelType Type) : IPrefab
{
    /// <summary>
    /// Rotation of the wheels per unit of <see cref="CarWheels.speed"/>, in degrees per millisecond. At a speed of 30, wheels with this
    /// value roll without slipping on a car that moves at 16 units per second.
    /// </summary>
    const float RollFactor = .068f;

    public string Name => $"Wheels {(int)Type}";

    public void Build(SceneObject sceneObject)
    {
        var (model, radius, chassis) = WheelModels.Get(Type);
        var mirroredModel = model.Mirrored();
        sceneObject.AddChild("Chassis").AddRenderer(chassis);
        Transform[] pivots = [AddWheel(1, FrontAxle), AddWheel(-1, FrontAxle), AddWheel(1, BackAxle), AddWheel(-1, BackAxle)];
        sceneObject.Add<CarWheels>(wheels =>
        {
            wheels.wheels = [.. pivots.Select(static pivot => new CarWheels.CarWheel(pivot.Children[0], new(RollFactor, 0, 0)))];
            wheels.wheelsDirection = pivots[..2];
        });
        sceneObject.Add<CarComponentWheels>(wheels =>
        {
            wheels.wheelType = Type;
            wheels.wheelTopPosition = sceneObject.AddChild("Deck", new(0, DeckHeight, 0)).Transform;
            wheels.wheelHeadPosition = sceneObject.AddChild("Seat", new(0, SeatHeight, -SeatOffset)).Transform;
        });

        Transform AddWheel(float side, float z)
        {
            var pivot = sceneObject.AddChild("Axle", new(side * WheelOffset, radius, z));
            var wheel = pivot.AddChild("Wheel");
            wheel.AddRenderer(side > 0 ? model : mirroredModel);
            wheel.AddTouchArea(radius);
            return pivot.Transform;
        }
    }
}
