using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the vehicle in the maze, and turns it to where it drives. What lies under it goes along.</summary>
sealed class MazeVehicleView : Component
{
    /// <summary>Units a second, in the world: it does not turn for less, such as its own rumbling.</summary>
    const float Least = 2;

    public IReadOnlyList<MazeVehicle> vehicles = [];

    public MazeVehicle underVehicle = null!;

    UiImage look = null!, under = null!;
    Vector3 place;

    protected override void OnCreated()
    {
        under = this.The<UiImage>();
        look = Transform.Children[0].The<UiImage>();
    }

    protected override void OnLateUpdate()
    {
        under.Colour = look.Colour;
        var way = (Transform.Position - place) / MathF.Max(Time.Delta, .001f);
        place = Transform.Position;
        if (vehicles.FirstOrDefault(vehicle => vehicle.Has(look.Picture)) is not { } vehicle) return;
        bool isUpright = look.Picture != vehicle.Right;
        if (way.Length() > Least) isUpright = MathF.Abs(way.Y) > MathF.Abs(way.X);
        if (!isUpright) Show(vehicle.Right, underVehicle.Right);
        else if (way.Y > Least) Show(vehicle.Up, underVehicle.Up);
        else if (way.Y < -Least) Show(vehicle.Down, underVehicle.Down);
        // From behind and from before it does not lean.
        if (isUpright) Transform.LocalAngles = default;
    }

    void Show(Picture picture, Picture ground)
    {
        look.Picture = picture;
        under.Picture = ground;
    }
}
