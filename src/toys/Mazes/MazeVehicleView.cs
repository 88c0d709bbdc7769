using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Shows the images of the player's vehicle and its shadow or lights that match the direction of travel.</summary>
sealed class MazeVehicleView : Component
{
    public IReadOnlyList<MazeVehicleSprites> vehicles = [];

    public MazeVehicleSprites underVehicle = null!;

    UiImage image = null!;
    UiImage underImage = null!;
    MazePlayerView playerView = null!;

    protected override void OnCreated()
    {
        playerView = this.Require<MazePlayerView>();
        underImage = this.Require<UiImage>();
        image = Transform.Children[0].Require<UiImage>();
    }

    protected override void OnLateUpdate()
    {
        underImage.Colour = image.Colour;
        if (vehicles.FirstOrDefault(vehicle => vehicle.Contains(image.Texture)) is not { } vehicle) return;
        var velocity = playerView.DriveVelocity;
        bool isUpright = velocity == default ? image.Texture != vehicle.Right : MathF.Abs(velocity.Y) > MathF.Abs(velocity.X);
        if (!isUpright) Show(vehicle.Right, underVehicle.Right);
        else if (velocity.Y > 0) Show(vehicle.Up, underVehicle.Up);
        else if (velocity.Y < 0) Show(vehicle.Down, underVehicle.Down);
        // The images from the front and from behind are not rotated.
        if (isUpright) Transform.LocalEulerAngles = default;
    }

    void Show(Texture texture, Texture ground)
    {
        image.Texture = texture;
        underImage.Texture = ground;
    }
}
