namespace Mobbi.AmusementPark;

/// <summary>
/// Visitor of the fair. Visitors who stand or are dragged are each in a lane of their own: a plane at a fixed Z coordinate.
/// </summary>
sealed class FU_Tottle : ParkTottle
{
    /// <summary>Target of the visitor when entering the scene.</summary>
    public Transform origin = null!;

    /// <summary>Z coordinate of the visitor's lane, or 0 without a lane.</summary>
    public float ZPlane { get; private set; }

    public bool IsHoldingFood => HeldProps.Exists(static prop => prop.TryGetComponent<Food>(out _));

    public void SetDraggingPlaneZ(float z)
    {
        ZPlane = z;
        // A visitor without a lane keeps the last dragging plane. Balloons can lift the visitor, who would otherwise float behind the
        // stand.
        if (z != 0) DraggingPlane = DragPlane.Through(new(0, 0, z));
    }

    public void SetOriginPosition(float x, float y, float z) => origin.Position = new(x, y, z);
}
