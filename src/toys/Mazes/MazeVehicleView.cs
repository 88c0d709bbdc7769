namespace Toybox.Toys.Mazes;

/// <summary>Shows the image of the player's vehicle, and of its shadow or lights, for the current direction of travel.</summary>
sealed class MazeVehicleView : Component
{
    public IReadOnlyList<MazeVehicleSprites> vehicles = [];

    public MazeVehicleSprites undersideSprites = null!;

    UiImage image = null!;
    UiImage undersideImage = null!;
    MazePlayerView playerView = null!;

    protected override void OnCreated()
    {
        playerView = this.Require<MazePlayerView>();
        undersideImage = this.Require<UiImage>();
        image = Transform.Children[0].Require<UiImage>();
    }

    protected override void OnLateUpdate()
    {
        undersideImage.Colour = image.Colour;
        var vehicle = vehicles.FirstOrDefault(vehicle => vehicle.Contains(image.Texture));
        if (vehicle is null) return;
        if (!IsSeenFromFrontOrBehind(vehicle))
        {
            Show(vehicle.Right, undersideSprites.Right);
            return;
        }
        float verticalSpeed = playerView.DriveVelocity.Y;
        if (verticalSpeed > 0) Show(vehicle.Up, undersideSprites.Up);
        else if (verticalSpeed < 0) Show(vehicle.Down, undersideSprites.Down);
        // The images of the vehicle from the front and from behind are not rotated.
        Transform.LocalEulerAngles = default;
    }

    /// <summary>Returns true if the vehicle is driving up or down the screen, or did so before it stopped.</summary>
    bool IsSeenFromFrontOrBehind(MazeVehicleSprites vehicle)
    {
        var velocity = playerView.DriveVelocity;
        if (velocity == default) return image.Texture != vehicle.Right;
        return MathF.Abs(velocity.Y) > MathF.Abs(velocity.X);
    }

    void Show(Texture texture, Texture undersideTexture)
    {
        image.Texture = texture;
        undersideImage.Texture = undersideTexture;
    }
}
