namespace Mobbi.RescueAdventure;

/// <summary>Drop of water in the air.</summary>
struct WaterDrop
{
    /// <summary>Whether the drop is in the air. An inactive drop is free for reuse.</summary>
    public bool IsActive;

    public Vector3 Position;

    /// <summary>Position in the previous physics step.</summary>
    public Vector3 PrevPosition;

    public Vector3 Velocity;
    public float Scale;
}
