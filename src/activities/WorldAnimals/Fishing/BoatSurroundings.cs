namespace Mobbi.WorldAnimals;

/// <summary>Finds positions in the water around the boat where animals and the diver can surface in view of the player.</summary>
sealed class BoatSurroundings(BoatAndFisherman boat)
{
    /// <summary>Default maximum distance from the boat for surfacing objects, in units.</summary>
    const float DefaultMaxDistance = 4.5f;

    /// <summary>Minimum horizontal distance from the boat's centre for an object behind the boat to be visible, in units.</summary>
    const float BoatClearance = 2.1f;

    /// <summary>Minimum distance between a surfacing object and the left or right edge of the view, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>
    /// Maximum number of attempts to find a random position that is neither hidden behind the boat nor cut off by the edge of the screen.
    /// After that, any position is accepted, because a narrow view or a close camera may show no better one.
    /// </summary>
    const int MaxHiddenPositions = 100;

    Camera ViewCamera => Camera.GetCameraOf(boat);

    /// <summary>Returns a random position near the boat where an object can surface in view of the player.</summary>
    /// <param name="isRejected"> Predicate that returns true for positions to skip. It must accept some positions in view, or the search
    /// never ends. </param>
    /// <param name="maxDistance">Maximum distance from the boat, in units.</param>
    public Vector3 PickPosition(Func<Vector3, bool> isRejected, float maxDistance = DefaultMaxDistance)
    {
        int hiddenPositions = 0;
        while (true)
        {
            var position = boat.Transform.Position + maxDistance * GameRandom.PointInSphere();
            if (isRejected(position) || !IsInView(position)) continue;
            if (!IsBehindBoat(position) && !IsCutOff(position)) return position;
            hiddenPositions++;
            if (hiddenPositions == MaxHiddenPositions) return position;
        }
    }

    bool IsInView(Vector3 position) => ViewCamera.IsInView(position with { Y = 0 }, ScreenMargin);

    // Whether the left or right edge of the screen would cut off an object. IsInView does not detect this while the camera is close.
    bool IsCutOff(Vector3 position)
    {
        position.Y = 0;
        return !ViewCamera.IsInView(position.Add(x: -ScreenMargin)) || !ViewCamera.IsInView(position.Add(x: ScreenMargin));
    }

    bool IsBehindBoat(Vector3 position)
    {
        Vector3 cameraPosition = ViewCamera.Transform.Position;
        Vector3 boatPosition = boat.Transform.Position;
        // Fraction of the line of sight from the camera to the position at which the line passes the boat.
        float progress = (boatPosition.Z - cameraPosition.Z) / (position.Z - cameraPosition.Z);
        float sightLineX = Blend.Lerp(cameraPosition.X, position.X, progress);
        return progress < 1 && MathF.Abs(sightLineX - boatPosition.X) < BoatClearance;
    }
}
