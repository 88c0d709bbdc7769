namespace Mobbi.PlayHouse;

/// <summary>Drag gesture for the playroom guitar. Moves the guitar smoothly and finds a kid to take it.</summary>
sealed class GuitarDrag
{
    /// <summary>Smoothing time for the guitar's movement, in seconds.</summary>
    const float SmoothTime = .08f;

    /// <summary>Rotation of the guitar while no kid is holding it.</summary>
    public static readonly Quaternion Rotation = Angle.Euler(0, 180, 0);

    readonly PlayroomGuitar guitar;
    readonly PlayroomKid? previousHolder;

    /// <summary>Offset from the grabbed point to the origin of the guitar.</summary>
    readonly Vector3 grabOffset;

    Vector3 velocity;
    float angularVelocity;

    /// <param name="previousHolder">Kid whom the player takes the guitar from, or null.</param>
    public GuitarDrag(PlayroomGuitar guitar, PointerEvent pointer, PlayroomKid? previousHolder)
    {
        this.guitar = guitar;
        this.previousHolder = previousHolder;
        var position = guitar.Transform.Position;
        grabOffset = position - DragPlane.CreateThrough(position).GetPointUnder(pointer, Camera.GetCameraOf(guitar)) ?? default;
    }

    /// <summary>Returns the room position to which the pointer drags the guitar.</summary>
    public Vector3 GetPositionUnder(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(new(0, 0, guitar.dragZ));
        var position = plane.GetPointUnder(pointer, Camera.GetCameraOf(guitar)) + grabOffset;
        return guitar.room.HorizontalRange.ClampPosition(position ?? guitar.Transform.Position, guitar.floorLevel);
    }

    /// <summary>Moves the guitar smoothly towards a pose. Call this every frame.</summary>
    public void MoveTowards(Vector3 position, Quaternion rotation)
    {
        var transform = guitar.Transform;
        transform.SetPose(Smooth.Damp(transform.Position, position, ref velocity, SmoothTime),
            GeometryClasses.SmoothDampRotation(transform.Rotation, rotation, ref angularVelocity, SmoothTime));
    }

    /// <summary>Returns the kid near enough to take the guitar while the player is dragging it, or null.</summary>
    /// <param name="holder">Kid currently holding the guitar, or null.</param>
    public PlayroomKid? FindKidWithinReach(PointerEvent pointer, Vector3 position, PlayroomKid? holder) =>
        GuitaristSearch.FindWithin(GetBounds(pointer, position), guitar.room.KidsInScene, holder);

    DropArea GetBounds(PointerEvent pointer, Vector3 position) => new(guitar.Object, Camera.GetCameraOf(guitar), pointer, position);

    /// <summary>Returns the kid on whom the guitar is dropped, even if it is not near their hands, or null.</summary>
    public PlayroomKid? FindKidBelow(PointerEvent pointer)
    {
        if (pointer.MayBeTap) return null;
        var candidates = guitar.room.KidsInScene.Where(kid => kid != previousHolder && kid.CanPlayGuitar);
        var hands = GetBounds(pointer, GetPositionUnder(pointer)).FindDropTarget([.. candidates.Select(static kid => kid.GuitarPoint)]);
        return hands?.GetInParents<PlayroomKid>();
    }
}
