namespace Mobbi.RescueAdventure;

/// <summary>Simulated drop of water from a nozzle.</summary>
struct WaterDrop
{
    /// <summary>Whether the drop is in mid-air. Inactive drops can be reused.</summary>
    public bool IsActive;

    public Vector3 Position;

    /// <summary>Position in the previous physics step.</summary>
    public Vector3 PrevPosition;

    public Vector3 Velocity;
    public float Scale;
}
