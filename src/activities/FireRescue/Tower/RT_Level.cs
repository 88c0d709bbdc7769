namespace Mobbi.FireRescue;

/// <summary>Rescue training level with several floors, connecting ladders, and a fire that blocks the route.</summary>
sealed class RT_Level : Component
{
    /// <summary>Floors of the level, from bottom to top.</summary>
    public List<RT_Floor> floors = [];

    public List<RT_Ladder> ladders = [];
    public List<RT_Hydrant> hydrants = [];
    public List<RT_PizzaSpawnPoint> pizzaPoints = [];
    public RT_Fire fire = null!;

    /// <summary>Last checkpoint on the rescuer's route, next to the volunteer waiting to be rescued.</summary>
    public AttachPoint rescuePoint = null!;

    /// <summary>Checkpoint where the rescuer extinguishes the fire.</summary>
    public AttachPoint extinguishPoint = null!;

    public RT_CheckPoint start = null!;

    /// <summary>Camera pose that frames the whole level.</summary>
    public CameraPose view;

    public Vector3 DraggingPlane(int floorIndex)
    {
        if (floorIndex >= 0 && floorIndex < floors.Count) return floors[floorIndex].draggingPlane.Position;
        Log.Warning($"[RT_Level::DraggingPlane] floor index ({floorIndex}) is out of range of ({floors.Count})");
        return floors[0].draggingPlane.Position;
    }

    public IReadOnlyList<AttachPoint> RescuerAttachPoints(int floorIndex) => floors[floorIndex].rescuerAttachPoints;
}
