namespace Mobbi.FireRescue;

/// <summary>A storey of the tower.</summary>
sealed class RT_Floor : Component
{
    /// <summary>On the plane in which the rescuer is dragged here, as high as the floor.</summary>
    public Transform draggingPlane = null!;

    /// <summary>Where he may be dropped.</summary>
    public List<AttachPoint> rescuerAttachPoints = [];
}
