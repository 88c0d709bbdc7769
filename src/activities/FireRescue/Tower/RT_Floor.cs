namespace Mobbi.FireRescue;

/// <summary>A floor of the training tower.</summary>
sealed class RT_Floor : Component
{
    /// <summary>Position in the plane in which the rescuer is dragged, at the height of the floor.</summary>
    public Transform draggingPlane = null!;

    /// <summary>Attach points to which the player can drag the rescuer from this floor.</summary>
    public List<AttachPoint> rescuerAttachPoints = [];
}
