namespace Mobbi.AirplaneAdventures;

/// <summary>Finds the snap peg on the conveyor belt where a dragged piece of luggage would drop.</summary>
sealed class PegFinder(ConveyorBelt belt)
{
    /// <summary>
    /// Returns the nearest free snap peg below a piece of luggage, or null if there is none within reach. Compares screen positions,
    /// because luggage is dragged at a different depth.
    /// </summary>
    /// <param name="position">Position of the luggage in world space.</param>
    /// <param name="origin">Snap peg that the luggage was taken from, which counts as free. Null if there is none.</param>
    public BaseSnapPeg? FindNearestBelow(Vector3 position, BaseSnapPeg? origin)
    {
        var positionOnBelt = ProjectOntoBelt(position);
        BaseSnapPeg? nearest = null;
        float minDistanceSquared = float.PositiveInfinity;
        foreach (var peg in belt.conveyorBeltSnapPegs)
        {
            var offset = positionOnBelt - peg.Transform.Position;
            bool isFree = peg.IsAvailableAndUnoccupied || peg == origin;
            if (!isFree || !IsAbove(peg, offset) || offset.LengthSquared() >= minDistanceSquared) continue;
            nearest = peg;
            minDistanceSquared = offset.LengthSquared();
        }
        return nearest;
    }

    // Projects a position onto the plane of the belt, along the camera's line of sight.
    Vector3 ProjectOntoBelt(Vector3 position)
    {
        var camera = belt.loadsOfLuggageController.MainCam;
        var ray = camera.RayThrough(camera.ToScreen(position).AsVector2());
        var beltPlane = DragPlane.CreateThrough(belt.SlideStartSnapPeg.Transform.Position);
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(beltPlane, ray);
    }

    // Whether luggage at the given offset from a snap peg would drop onto it.
    bool IsAbove(BaseSnapPeg peg, Vector3 offset)
    {
        const float SlideHalfWidth = .6f;
        const float BeltHalfWidth = .85f;
        const float MaxHeight = 3;
        float halfWidth = peg == belt.SlideStartSnapPeg ? SlideHalfWidth : BeltHalfWidth;
        return MathF.Abs(offset.X) <= halfWidth && offset.Y is > 0 and < MaxHeight;
    }
}
