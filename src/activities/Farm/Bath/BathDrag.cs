namespace Mobbi.Farm;

/// <summary>Drag of an animal in the bath scene. Above the mud or the pool, the animal is drawn to the centre.</summary>
sealed class BathDrag(BathTimeAnimal animal)
{
    BaseSnapPeg? startPeg;

    // Peg over which the player is dragging the animal, or null.
    BaseSnapPeg? dropPoint;

    Vector3 velocity;

    public void Begin() => startPeg = animal.Seat;

    /// <summary>
    /// Moves the animal towards the centre of the mud or the pool if it is above one of them, at the height of the pointer. Returns false
    /// if it is not.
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

    /// <summary>Returns the strength of the splash for the height from which the player drops the animal.</summary>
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
    /// Whether the player has dragged the animal along the ground to a peg in the given place. The position of the animal is not used,
    /// because the pointer holds it by its back and the animal is still in front.
    /// </summary>
    public bool HasDraggedTo(BaseSnapPeg peg, Component place, PointerEvent pointer) => peg != startPeg && place.IsUnderPointer(pointer);

    /// <summary>Returns the peg on which the animal has been dropped, or null. Can only be called once for each drop.</summary>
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
