namespace Mobbi.Cars;

/// <summary>Extension methods that add roadside stations and their parts. All positions are relative to the station.</summary>
static class StationSetup
{
    /// <summary>Adds a roadside station with its attendant.</summary>
    /// <param name="wish">Picture in the driver's thought bubble when the car or its driver needs the station.</param>
    public static T AddStation<T>(this Scene scene, Appearance appearance, Vector3 position, Texture wish) where T : DB_Station, new()
    {
        var station = scene.Add<T>(name: typeof(T).Name);
        station.attendant = scene.AddPerson<C_Human>(appearance, position, yaw: 200);
        station.attendant.Transform.Parent = station.Transform;
        station.origin = station.AddMark("Origin", position, yaw: 200);
        station.wishPicture = wish;
        return station;
    }

    public static Transform AddMark(this DB_Station station, string name, Vector3 position, float yaw = 0) =>
        station.Object.AddChild(name, position, new(0, yaw, 0)).Transform;

    public static Transform GetRightHand(this DB_Station station) => station.attendant.Object.Require(HoldSockets.RightHand).Transform;

    /// <summary>Adds a tappable prop to a station. When tapped, it moves and plays a sound.</summary>
    public static TapResponse AddProp(this DB_Station station, Toy toy, Vector3 position, string sound, float yaw = 0, float scale = 1) =>
        station.Object.Scene.Add(toy, position, yaw, scale, station.Transform).AddTapResponse(sound);
}
