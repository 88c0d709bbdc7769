namespace Mobbi.WinterHoliday;

/// <summary>Keeps a skater at a distance from the other skaters on the lake, and detects collisions with them.</summary>
sealed class SkaterCollisions(Skater skater)
{
    /// <summary>Distance between two skaters within which they collide, in units.</summary>
    const float BumpDistance = .75f;

    /// <summary>
    /// Maximum angle between a skater's direction of movement and the direction to another skater at which they collide, in degrees.
    /// </summary>
    const float BumpAngle = 45;

    /// <summary>Distance within which two skaters are pushed apart, in units.</summary>
    const float PersonalSpace = 1;

    /// <summary>
    /// Speed at which two skaters are pushed apart for each unit by which they are closer than <see cref="PersonalSpace"/>, in units per
    /// second.
    /// </summary>
    const float SeparationSpeed = 5;

    static Skater[] AllSkaters => SkateController.Instance.skaters;

    /// <summary>Pushes the skater away from other skaters who are too close. Called in each frame.</summary>
    public void KeepDistance()
    {
        if (skater.IsDragged || skater.IsInAir) return;
        foreach (var other in AllSkaters)
        {
            if (other == skater || other.IsDragged || other.IsInAir) continue;
            var offset = (skater.Transform.Position - other.Transform.Position).With(y: 0);
            float distance = offset.Length();
            if (distance is > 0 and < PersonalSpace)
                skater.Transform.Position += offset / distance * ((PersonalSpace - distance) * SeparationSpeed * Time.Delta);
        }
    }

    /// <summary>Whether the skater is about to run into another skater. The given partner is ignored.</summary>
    public bool IsBumpingIntoAnyone(Skater? partner)
    {
        foreach (var other in AllSkaters)
            if (other != partner && IsBumpingInto(other)) return true;
        return false;
    }

    bool IsBumpingInto(Skater other)
    {
        if (other == skater || other.IsInAir) return false;
        var offset = other.Transform.Position - skater.Transform.Position;
        return offset.Length() < BumpDistance && Angle.Between(skater.SkateVelocity, offset) < BumpAngle;
    }
}
