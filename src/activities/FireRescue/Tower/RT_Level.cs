namespace Mobbi.FireRescue;

/// <summary>One way to build the tower: floors, ladders between them, and a fire that is in the way.</summary>
sealed class RT_Level : Component
{
    /// <summary>From the ground up.</summary>
    public List<RT_Floor> floors = [];

    public List<RT_Ladder> ladders = [];
    public List<RT_Hydrant> hydrants = [];
    public List<RT_PizzaSpawnPoint> pizzaPoints = [];
    public RT_Fire fire = null!;

    /// <summary>Whoever gets there has won.</summary>
    public AttachPoint rescuePoint = null!;

    /// <summary>From here the fire is put out.</summary>
    public AttachPoint extinguishPoint = null!;

    public RT_CheckPoint start = null!;

    /// <summary>The whole level fills the picture from here.</summary>
    public CameraPose view;

    public Vector3 DraggingPlane(int floorIndex)
    {
        if (floorIndex >= 0 && floorIndex < floors.Count) return floors[floorIndex].draggingPlane.Position;
        Log.Warning($"[RT_Level::DraggingPlane] floor index ({floorIndex}) is out of range of ({floors.Count})");
        return floors[0].draggingPlane.Position;
    }

    public IReadOnlyList<AttachPoint> RescuerAttachPoints(int floorIndex) => floors[floorIndex].rescuerAttachPoints;
}
