namespace Mobbi.Farm;

/// <summary>
/// Drag of an animal in the bath scene. Above a free peg in the mud, in the washing trough or on the step, the animal is pulled towards the
/// centre.
/// </summary>
sealed class BathDrag(BathTimeAnimal animal)
{
    BaseSnapPeg? startPeg;

    // Peg over which the player is dragging the animal, or null.
    BaseSnapPeg? dropPoint;

    Vector3 velocity;

    public void Begin() => startPeg = animal.Seat;

    /// <summary>
    /// If the animal is above a free peg in the mud, in the washing trough or on the step, moves it towards the peg at the pointer's
    /// height. Otherwise, returns false.
    /// </summary>
    /// <param name="position">Position to which the pointer has dragged the animal.</param>
    public bool TryHoverOverPeg(Vector3 position)
    {
        dropPoint = animal.IsInAir && animal.Seat is null ? GetNearestDropPoint(position, Camera.GetCameraOf(animal)) : null;
        if (dropPoint is not { IsAvailableAndUnoccupied: true })
        {
            velocity = default;
            return false;
        }

        var target = dropPoint.Transform.Position.With(y: position.Y);
        animal.Transform.Position = Smooth.Damp(animal.Transform.Position, target, ref velocity, smoothTime: .1f);
        return true;
    }

    /// <summary>Returns the splash strength for the height from which the player drops the animal.</summary>
    public MudPuddle.SplashStrength GetSplashStrength()
    {
        const float StrongSplashHeight = 2.25f, MediumSplashHeight = 1.2f;
        float? dropHeight = animal.Transform.Position.Y - dropPoint?.Transform.Position.Y;
        return dropHeight switch
        {
            >= StrongSplashHeight => MudPuddle.SplashStrength.Strong,
            >= MediumSplashHeight => MudPuddle.SplashStrength.Medium,
            _ => MudPuddle.SplashStrength.Weak,
        };
    }

    /// <summary>
    /// Returns whether the player has dragged the animal along the ground to a peg. Checks the pointer rather than the animal, which still
    /// stands in front because it is held by its back.
    /// </summary>
    /// <param name="place">Mud puddle or washing trough to which the peg belongs.</param>
    public bool HasDraggedTo(BaseSnapPeg peg, Component place, PointerEvent pointer) => peg != startPeg && place.IsUnderPointer(pointer);

    /// <summary>Returns the peg onto which the animal has been dropped, or null. Clears it, so call this only once per drop.</summary>
    public BaseSnapPeg? TakeDropPoint()
    {
        var peg = dropPoint;
        dropPoint = null;
        return peg is { IsAvailableAndUnoccupied: true } ? peg : null;
    }

    // Returns the peg that is closest to a position in world space, or null if none is close enough. Compares only horizontal distances on
    // the screen.
    BaseSnapPeg? GetNearestDropPoint(Vector3 position, Camera camera)
    {
        float screenX = camera.ToScreen(position).X;
        BaseSnapPeg? nearest = null;
        float nearestDistance = .1f * Screen.Height;
        foreach (var peg in animal.snapPegs)
        {
            float distance = MathF.Abs(camera.ToScreen(peg.Transform.Position).X - screenX);
            if (distance < nearestDistance)
            {
                nearest = peg;
                nearestDistance = distance;
            }
        }

        return nearest;
    }
}
