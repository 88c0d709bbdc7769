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

    public RT_Fire Fire => fire;

    public IReadOnlyList<RT_Ladder> Ladders => ladders;

    public IReadOnlyList<RT_Hydrant> Hydrants => hydrants;

    public IReadOnlyList<RT_PizzaSpawnPoint> PizzaPoints => pizzaPoints;

    public RT_CheckPoint StartPoint => start;

    public AttachPoint RescuePoint => rescuePoint;

    public AttachPoint ExtinguishPoint => extinguishPoint;

    public Vector3 DraggingPlane(int floorIndex)
    {
        if (floorIndex >= 0 && floorIndex < floors.Count) return floors[floorIndex].DraggingPlane.Position;
        Log.Warning($"[RT_Level::DraggingPlane] floor index ({floorIndex}) is out of range of ({floors.Count})");
        return floors[0].DraggingPlane.Position;
    }

    public IReadOnlyList<AttachPoint> RescuerAttachPoints(int floorIndex) => floors[floorIndex].RescuerAttachPoints;
}
