using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the vehicle in the maze, and turns it to where it drives. What lies under it goes along.</summary>
sealed class MazeVehicleView : Component
{
    public IReadOnlyList<MazeVehicleSprites> vehicles = [];

    public MazeVehicleSprites underVehicle = null!;

    UiImage look = null!;
    UiImage under = null!;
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
        var offset = rider.Drive;
        bool isUpright = offset == default ? look.Texture != vehicle.Right : MathF.Abs(offset.Y) > MathF.Abs(offset.X);
        if (!isUpright) Show(vehicle.Right, underVehicle.Right);
        else if (offset.Y > 0) Show(vehicle.Up, underVehicle.Up);
        else if (offset.Y < 0) Show(vehicle.Down, underVehicle.Down);
        // From behind and from before it does not lean.
        if (isUpright) Transform.LocalAngles = default;
    }

    void Show(Texture texture, Texture ground)
    {
        look.Texture = texture;
        under.Texture = ground;
    }
}
