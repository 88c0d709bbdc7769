using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the vehicle in the maze, and turns it to where it drives. What lies under it goes along.</summary>
sealed class MazeVehicleView : Component
{
    public IReadOnlyList<MazeVehicleSprites> vehicles = [];

    public MazeVehicleSprites underVehicle = null!;

    UiImage look = null!, under = null!;
    MazePlayerView rider = null!;

    protected override void OnCreated()
    {
        rider = this.Require<MazePlayerView>();
        under = this.Require<UiImage>();
        look = Transform.Children[0].Require<UiImage>();
    }

    protected override void OnLateUpdate()
    {
        under.Colour = look.Colour;
        if (vehicles.FirstOrDefault(vehicle => vehicle.Has(look.Texture)) is not { } vehicle) return;
        var way = rider.Drive;
        bool isUpright = way == default ? look.Texture != vehicle.Right : MathF.Abs(way.Y) > MathF.Abs(way.X);
        if (!isUpright) Show(vehicle.Right, underVehicle.Right);
        else if (way.Y > 0) Show(vehicle.Up, underVehicle.Up);
        else if (way.Y < 0) Show(vehicle.Down, underVehicle.Down);
        // From behind and from before it does not lean.
        if (isUpright) Transform.LocalAngles = default;
    }

    void Show(Texture picture, Texture ground)
    {
        look.Texture = picture;
        under.Texture = ground;
    }
}
