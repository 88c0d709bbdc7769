namespace Mobbi.OnTheRoad;

/// <summary>Adds parts shared by several roadside stops, such as a toilet.</summary>
sealed class RoadStopParts(Scene scene, SceneObject root)
{
    /// <summary>Adds an empty stop to the roadside station.</summary>
    public RoadStop AddStop(string name) => root.AddChild(name).Add<RoadStop>();

    /// <summary>Adds a portable toilet to a roadside stop.</summary>
    public RoadLoo AddLoo(RoadStop stop)
    {
        var position = new Vector3(-1.25f, 0, 4.9f);
        var cabin = scene.Add(LooToys.Cabin, position, yaw: 0, parent: stop.Transform);
        scene.Add(Toy.Toilet(), new(0, .1f, .35f), yaw: 0, parent: cabin.Transform).DisableColliders();
        var door = scene.Add(LooToys.Door, LooToys.HingePosition, yaw: 0, parent: cabin.Transform);
        return cabin.Add<RoadLoo>(loo =>
        {
            loo.door = door.Transform;
            loo.doorInput = door.AddTapInput();
            loo.seat = AddAttachPoint(cabin, "Toilet seat", new(0, 1.05f, .1f), isSeat: true);
            loo.offSeat = AddMarker(stop.Object, "Toilet exit", position + new Vector3(.4f, 0, -1.9f));
            loo.secondOffSeat = AddMarker(stop.Object, "Second toilet exit", position + new Vector3(1.4f, 0, -1.9f));
        });
    }

    /// <summary>Adds an empty marker object at a position relative to its parent.</summary>
    public static Transform AddMarker(SceneObject parent, string name, Vector3 position, float yaw = 180) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Transform;

    /// <summary>Adds an attach point where a figure sits or stands.</summary>
    public static AttachPoint AddAttachPoint(SceneObject parent, string name, Vector3 position, bool isSeat) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<AttachPoint>(point => point.shouldTriggerSit = isSeat);
}
