namespace Mobbi.FireRescue;

/// <summary>Floor of the training tower, with the attach points that the rescuer can be dragged to from there.</summary>
sealed class RT_Floor : Component
{
    /// <summary>Point on the rescuer's drag plane. Its y coordinate is the floor height.</summary>
    public Transform draggingPlane = null!;

    /// <summary>Attach points that the rescuer can be dragged to from this floor.</summary>
    public List<AttachPoint> rescuerAttachPoints = [];
}
