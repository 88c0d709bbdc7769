using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>The template of a chassis with its wheels.</summary>
sealed record RacingWheels(CarSelector.WheelType Type) : IDesign
{
    /// <summary>A car that goes 16 units a second is told to spin them with 30: then they roll.</summary>
    const float Rolling = .068f;

    public string Name => $"Wheels {(int)Type}";

    public void Furnish(SceneObject thing)
    {
        var (model, radius, chassis) = WheelModels.All[(int)Type - 1];
        var left = model.Mirrored();
        thing.Child("Chassis").Shows(chassis);
        Transform[] pivots = [Pivot(1, FrontAxle), Pivot(-1, FrontAxle), Pivot(1, BackAxle), Pivot(-1, BackAxle)];
        thing.With<CarWheels>(wheels =>
        {
            wheels.wheels = [.. pivots.Select(static pivot => new CarWheels.CarWheel(pivot.Children[0], new(Rolling, 0, 0)))];
            wheels.wheelsDirection = pivots[..2];
        });
        thing.With<CarComponentWheels>(wheels =>
        {
            wheels.wheelType = Type;
            wheels.wheelTopPosition = thing.Child("Deck", new(0, Deck, 0)).Transform;
            wheels.wheelHeadPosition = thing.Child("Seat", new(0, Seat, -SeatBack)).Transform;
        });
        // Beside the body, so that a finger finds each.
        thing.Touchable(new(2 * Aside + .8f, Deck, 2 * (FrontAxle + radius)), new(0, Deck / 2, 0));

        Transform Pivot(float side, float z)
        {
            var pivot = thing.Child("Axle", new(side * Aside, radius, z));
            pivot.Child("Wheel").Shows(side > 0 ? model : left);
            return pivot.Transform;
        }
    }
}
