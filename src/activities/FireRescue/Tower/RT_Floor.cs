namespace Mobbi.FireRescue;

/// <summary>Storey of the training tower, with the attach points to which the player can drag the rescuer.</summary>
sealed class RT_Floor : Component
{
    /// <summary>Point in the plane in which the player drags the rescuer. Its y coordinate is the height of the floor.</summary>
    public Transform draggingPlane = null!;

    /// <summary>Attach points to which the player can drag the rescuer from this floor.</summary>
    public List<AttachPoint> rescuerAttachPoints = [];
}
