namespace Mobbi.AmusementPark;

/// <summary>
/// Visitor of the fair. Visitors who stand or are dragged each have a lane of their own: a plane at a fixed z coordinate.
/// </summary>
sealed class FU_Tottle : ParkTottle
{
    /// <summary>Transform to which the visitor walks when entering the scene.</summary>
    public Transform origin = null!;

    /// <summary>Z coordinate of the visitor's lane, in which the visitor stands and is dragged. 0 if the visitor has no lane.</summary>
    public float ZPlane { get; private set; }

    public bool HasLane => ZPlane != 0;

    public bool IsHoldingFood => HeldProps.Exists(static prop => prop.TryGetComponent<Food>(out _));

    public void SetDraggingPlaneZ(float z)
    {
        ZPlane = z;
        if (HasLane) DraggingPlane = DragPlane.CreateThrough(new(0, 0, z));
    }

    /// <summary>
    /// Frees the visitor's lane, but keeps its plane for dragging. Otherwise, a visitor lifted by balloons would float behind the stand.
    /// </summary>
    public void LeaveLane() => ZPlane = 0;

    public void SetOriginPosition(float x, float y, float z) => origin.Position = new(x, y, z);
}
