namespace Mobbi.AirplaneAdventures;

/// <summary>Area in which the conveyor belt carries visitors along. Also finds paths around the belt.</summary>
sealed class ConveyorBeltArea(Collider beltCollider)
{
    /// <summary>
    /// Distance that visitors keep from the conveyor belt when they walk around it, in units. Within half this distance, the belt carries
    /// them along.
    /// </summary>
    const float Clearance = .9f;

    const float Tolerance = .3f;

    Bounds Bounds => beltCollider.Bounds;

    /// <summary>Whether the conveyor belt carries along a visitor at the given position.</summary>
    public bool IsCarrying(Vector3 position) => IsTooClose(position with { Y = Bounds.Centre.Y });

    /// <summary>Returns the next waypoint of a detour around the conveyor belt, or null if the direct path is clear.</summary>
    public Vector3? FindDetour(Vector3 start, Vector3 target)
    {
        var corner = GetCornerBehindBelt(start, target);
        if (Vector3.Distance(start, corner) < Tolerance) return null;
        return IsPathBlocked(start, target) ? corner : null;
    }

    // The first corner is behind the start, and the second one behind the target.
    Vector3 GetCornerBehindBelt(Vector3 start, Vector3 target)
    {
        float behindBelt = Bounds.Max.Z + Clearance;
        bool isStillInFront = start.Z < behindBelt - Tolerance;
        return (isStillInFront ? start : target) with { Z = behindBelt };
    }

    bool IsPathBlocked(Vector3 start, Vector3 target)
    {
        const float Step = .05f;
        for (float t = 0; t < 1; t += Step)
            if (IsTooClose(Vector3.Lerp(start, target, t))) return true;
        return false;
    }

    bool IsTooClose(Vector3 position) => Bounds.DistanceTo(position) < Clearance / 2;
}
