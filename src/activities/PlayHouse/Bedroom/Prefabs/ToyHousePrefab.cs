namespace Mobbi.PlayHouse;

/// <summary>Prefab of a toy house that the kid can enter, with a door that the player can open.</summary>
sealed class ToyHousePrefab(HouseRoom scene, BedroomController room)
{
    /// <summary>Adds the toy house with its door. Returns the snap peg inside the toy house.</summary>
    public PlayhouseSnapPeg Build()
    {
        // The collider only covers the back wall, so that a character inside can be touched. It extends below the floor, so that it covers
        // the threshold in the camera's view.
        var house = scene.AddFurniture("Toy house", ToyHouse.House, new(2.85f, 0, .3f), yaw: 10)
            .WithBoxCollider(new(1.9f, 2.6f, .08f), new(0, .7f, 1.25f));
        var pegPosition = house.Transform.PointToWorld(new(0, 0, .5f));
        var peg = scene.AddSnapPeg<PlayhouseSnapPeg>("Toy house peg", pegPosition, yaw: 190, isSeat: false);
        peg.Transform.Parent = house.Transform;
        AddDoor(house, peg);
        return peg;
    }

    void AddDoor(SceneObject house, PlayhouseSnapPeg pegBehindDoor)
    {
        var sceneObject = house.AddChild("Toy house door", new(-ToyHouse.DoorWidth / 2, 0, -.08f)).WithModel(ToyHouse.Door)
            .WithBoxCollider(new(ToyHouse.DoorWidth, ToyHouse.DoorHeight, .16f), new(ToyHouse.DoorWidth / 2, .98f, 0));
        sceneObject.Add<IdleTimerExempt>();
        var door = sceneObject.Add<MiniPlayhouseDoor>();
        door.room = room;
        door.draggable = sceneObject.Add<DraggableItem>();
        door.snapPegs = [pegBehindDoor];
        door.openClip = HouseSounds.GetClip("door_open");
        door.closeClip = HouseSounds.GetClip("door_close");
    }
}
