namespace Mobbi;

/// <summary>
/// Moves dragged food: it follows the pointer until it snaps to the hands of a character or to a food place, such as a plate.
/// </summary>
sealed class FoodMotion(DraggableFood food)
{
    /// <summary>Smoothing time of the movement to a food place, in seconds.</summary>
    const float SnapSeconds = .05f;

    Plane dragPlane;
    VelocityTracker pointerVelocity;
    Vector3 snapVelocity;
    float snapAngularVelocity;

    /// <inheritdoc cref="DraggableFood.DragVelocity"/>
    public Vector3 DragVelocity => pointerVelocity.Velocity;

    Transform Transform => food.Transform;

    /// <summary>Starts a drag in the food's own plane, or else in a vertical plane through its position.</summary>
    public void Begin(PointerEvent pointer)
    {
        dragPlane = food.dragPlane ?? DragPlane.CreateThrough(Transform.Position);
        snapVelocity = default;
        snapAngularVelocity = 0;
        pointerVelocity = new(GetPointUnder(pointer));
    }

    /// <summary>Updates <see cref="DragVelocity"/>. Must be called once per frame of a drag.</summary>
    public void UpdateDragVelocity(PointerEvent pointer) => pointerVelocity.Update(GetPointUnder(pointer));

    /// <summary>Moves the food to the pointer, without rotation.</summary>
    public void MoveToPointer(PointerEvent pointer) => AlignTo(food.dragGrip, GetPointUnder(pointer), Quaternion.Identity);

    /// <summary>Moves the food so that the given child has the given position and rotation.</summary>
    /// <param name="grip">Child of the food, or null for the food's pivot.</param>
    public void AlignTo(Transform? grip, Vector3 position, Quaternion rotation)
    {
        (position, rotation) = GetPoseAt(position, rotation, grip);
        Transform.SetPose(position, rotation);
    }

    /// <summary>Starts the movement to a place from rest, by resetting the smoothing velocity.</summary>
    public void BeginApproach() => snapVelocity = default;

    /// <summary>
    /// Moves the food smoothly towards a food place, such as a plate. Must be called in each frame until the food arrives.
    /// </summary>
    /// <param name="foodParent">See <see cref="IFoodPlace.FoodParent"/>.</param>
    /// <param name="grip">Child of the food that is aligned with the food place, or null for the food's pivot.</param>
    public void Approach(Transform foodParent, Transform? grip)
    {
        var (position, rotation) = GetPoseAt(foodParent.Position, foodParent.Rotation, grip);
        position = Smooth.Damp(Transform.Position, position, ref snapVelocity, SnapSeconds);
        rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, rotation, ref snapAngularVelocity, SnapSeconds);
        Transform.SetPose(position, rotation);
    }

    /// <summary>Puts the food upright on the floor if it is below the floor.</summary>
    public void KeepAboveFloor()
    {
        float floorHeight = food.floorHeight;
        if (Transform.Position.Y < floorHeight) Transform.SetPose(Transform.Position with { Y = floorHeight }, Quaternion.Identity);
    }

    (Vector3 Position, Quaternion Rotation) GetPoseAt(Vector3 position, Quaternion rotation, Transform? grip) =>
        grip is null ? (position, rotation) : Transform.GetPoseWithGripAt(grip, position, rotation);

    Vector3 GetPointUnder(PointerEvent pointer) => dragPlane.GetPointUnder(pointer, Camera.Main) ?? Transform.Position;
}
