namespace Mobbi.AmusementPark;

/// <summary>One of the visitors of the fair. Each stands about in a lane of its own.</summary>
sealed class FU_Tottle : ParkTottle
{
    /// <summary>Where it goes when it comes in.</summary>
    public Transform origin = null!;

    /// <summary>How deep in the picture a finger carries it; 0 is nobody's lane.</summary>
    public float ZPlane { get; private set; }

    public bool IsHoldingFood => HeldProps.Exists(static prop => prop.TryGetComponent<Food>(out _));

    public void SetDraggingPlaneZ(float z)
    {
        ZPlane = z;
        // Balloons may lift off somebody without a lane: he floats where he had the last one, and not behind the stand.
        if (z != 0) DraggingPlane = DragPlane.Through(new(0, 0, z));
    }

    public void SetOriginPosition(float x, float y, float z) => origin.Position = new(x, y, z);
}
