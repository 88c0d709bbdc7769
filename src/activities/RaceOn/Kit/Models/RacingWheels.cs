using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>The template of a chassis with its wheels.</summary>
sealed record RacingWheels(CarSelector.WheelType Type) : IPrefab
{
    /// <summary>A car that goes 16 units a second is told to spin them with 30: then they roll.</summary>
    const float Rolling = .068f;

    public string Name => $"Wheels {(int)Type}";

    public void Build(SceneObject sceneObject)
    {
        var (model, radius, chassis) = WheelModels.All[(int)Type - 1];
        var left = model.Mirrored();
        sceneObject.AddChild("Chassis").AddRenderer(chassis);
        Transform[] pivots = [Pivot(1, FrontAxle), Pivot(-1, FrontAxle), Pivot(1, BackAxle), Pivot(-1, BackAxle)];
        sceneObject.Add<CarWheels>(wheels =>
        {
            wheels.wheels = [.. pivots.Select(static pivot => new CarWheels.CarWheel(pivot.Children[0], new(Rolling, 0, 0)))];
            wheels.wheelsDirection = pivots[..2];
        });
        sceneObject.Add<CarComponentWheels>(wheels =>
        {
            wheels.wheelType = Type;
            wheels.wheelTopPosition = sceneObject.AddChild("Deck", new(0, DeckHeight, 0)).Transform;
            wheels.wheelHeadPosition = sceneObject.AddChild("Seat", new(0, Seat, -SeatOffset)).Transform;
        });
        // Beside the body, so that a finger finds each.
        sceneObject.Touchable(new(2 * WheelOffset + .8f, DeckHeight, 2 * (FrontAxle + radius)), new(0, DeckHeight / 2, 0));

        Transform Pivot(float side, float z)
        {
            var pivot = sceneObject.AddChild("Axle", new(side * WheelOffset, radius, z));
            pivot.AddChild("Wheel").AddRenderer(side > 0 ? model : left);
            return pivot.Transform;
        }
    }
}
