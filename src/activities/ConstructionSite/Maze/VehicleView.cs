namespace Mobbi.ConstructionSite;

/// <summary>Holds the picture of the vehicle in the maze, and turns it to where it drives. The light of its lamps goes along.</summary>
sealed class VehicleView : Component
{
    /// <summary>Units a second, in the world: it does not turn for less, such as its own rumbling.</summary>
    const float Least = 2;

    public YardVehicle[] vehicles = [];

    UiImage look = null!, light = null!;
    Vector3 place;

    protected override void OnCreated()
    {
        light = this.Get<UiImage>()!;
        look = Transform.Children[0].Get<UiImage>()!;
    }

    protected override void OnLateUpdate()
    {
        light.Colour = look.Colour;
        var way = (Transform.Position - place) / MathF.Max(Time.Delta, .001f);
        place = Transform.Position;
        if (Array.Find(vehicles, vehicle => vehicle.Right.Name == look.Picture?.Name) is not { } vehicle) return;
        bool isUpright = look.Picture != vehicle.Right;
        if (way.Length() > Least) isUpright = MathF.Abs(way.Y) > MathF.Abs(way.X);
        if (!isUpright) Show(vehicle.Right, Lamplight.Light);
        else if (way.Y > Least) Show(vehicle.Up, Lamplight.LightUp);
        else if (way.Y < -Least) Show(vehicle.Down, Lamplight.LightDown);
        // From behind and from before it does not lean.
        if (isUpright) Transform.LocalAngles = default;
    }

    void Show(Picture picture, Picture shine)
    {
        look.Picture = picture;
        light.Picture = shine;
    }
}
