namespace Mobbi.MarketFair;

/// <summary>Physics body of a vegetable slice. Dynamic while the slice is loose, otherwise kinematic.</summary>
sealed class SliceBody
{
    const float Weight = 50;

    readonly Bricks_STAT slice;
    readonly PhysicsBody body;
    readonly Collider touchArea;

    public SliceBody(Bricks_STAT slice)
    {
        this.slice = slice;
        body = slice.Object.GetOrAdd<PhysicsBody>();
        touchArea = slice.Require<Collider>();
        body.Mass = Weight;
        body.FrozenAxes = Axes.OutOfPlane;
        SetPhysicsEnabled(false);
    }

    /// <summary>Whether the slice is on-screen and within the player's reach.</summary>
    public bool IsInPlay
    {
        get
        {
            // Use the centre, because the origin of a tilted slice can be inside the view while the rest is outside.
            var centre = touchArea.Bounds.Centre;
            bool isInReach = centre.Z > slice.veggieParent.lowerZLimit && centre.Z < slice.veggieParent.upperZLimit;
            return slice.visibilityRenderer.IsVisible && isInReach && IsBetweenScreenEdges(centre);
        }
    }

    /// <summary>Enables or disables gravity and collisions for the slice.</summary>
    public void SetPhysicsEnabled(bool isEnabled)
    {
        body.IsDynamic = isEnabled;
        body.UsesGravity = isEnabled;
        touchArea.IsTrigger = !isEnabled;
    }

    /// <summary>Sets the velocity of a loose slice, in units per second.</summary>
    public void Push(Vector3 velocity) => body.Velocity = velocity;

    /// <summary>
    /// Rotates the slice around its centre instead of its origin, to keep it under the pointer when the player picks it up.
    /// </summary>
    public void RotateAboutCentre(Quaternion rotation)
    {
        var transform = slice.Transform;
        var centre = transform.PointToWorld(touchArea.Centre);
        transform.Rotation = rotation;
        transform.Position += centre - transform.PointToWorld(touchArea.Centre);
    }

    bool IsBetweenScreenEdges(Vector3 position)
    {
        var camera = Camera.GetCameraOf(slice);
        return position.X > camera.GetLeftEdge(position).X && position.X < camera.GetRightEdge(position).X;
    }
}
