namespace Mobbi;

/// <summary>Moves dragged food to the pointer, to the hands that it snaps to, or to a food place, such as a plate.</summary>
sealed class FoodMotion(DraggableFood food)
{
    /// <summary>Smoothing time of the food's movement to a food place, in seconds.</summary>
    const float SnapSeconds = .05f;

    Plane dragPlane;
    VelocityTracker pointerVelocity;
    Vector3 snapVelocity;
    float snapAngularVelocity;

    /// <inheritdoc cref="DraggableFood.DragVelocity"/>
    public Vector3 DragVelocity => pointerVelocity.Velocity;

    Transform Transform => food.Transform;

    /// <summary>
    /// Starts a drag in the food's <see cref="DraggableFood.dragPlane"/> or, if null, in a vertical plane through the food.
    /// </summary>
    public void Begin(PointerEvent pointer)
    {
        dragPlane = food.dragPlane ?? DragPlane.CreateThrough(Transform.Position);
        snapVelocity = default;
        snapAngularVelocity = 0;
        pointerVelocity = new(GetPointUnder(pointer));
    }

    /// <summary>Updates <see cref="DragVelocity"/>. Must be called once per frame of a drag.</summary>
    public void UpdateDragVelocity(PointerEvent pointer) => pointerVelocity.Update(GetPointUnder(pointer));

    /// <summary>Moves the food to the pointer, and resets its rotation.</summary>
    public void MoveToPointer(PointerEvent pointer) => AlignTo(food.dragGrip, GetPointUnder(pointer), Quaternion.Identity);

    /// <summary>Moves the food so that its grip has the given position and rotation, in world space.</summary>
    /// <param name="grip">Child of the food, or null for the food's pivot.</param>
    public void AlignTo(Transform? grip, Vector3 position, Quaternion rotation)
    {
        (position, rotation) = GetPoseAt(position, rotation, grip);
        Transform.SetPose(position, rotation);
    }

    /// <summary>Prepares for <see cref="Approach"/> by resetting the food's velocity, so that it starts from rest.</summary>
    public void BeginApproach() => snapVelocity = default;

    /// <summary>
    /// Moves the food smoothly towards a food place, such as a plate. Must be called once per frame until the food arrives.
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

    /// <summary>If the food is below the floor, raises it to floor level and puts it upright.</summary>
    public void KeepAboveFloor()
    {
        float floorHeight = food.floorHeight;
        if (Transform.Position.Y < floorHeight) Transform.SetPose(Transform.Position with { Y = floorHeight }, Quaternion.Identity);
    }

    (Vector3 Position, Quaternion Rotation) GetPoseAt(Vector3 position, Quaternion rotation, Transform? grip) =>
        grip is null ? (position, rotation) : Transform.GetPoseWithGripAt(grip, position, rotation);

    Vector3 GetPointUnder(PointerEvent pointer) => dragPlane.GetPointUnder(pointer, Camera.Main) ?? Transform.Position;
}
