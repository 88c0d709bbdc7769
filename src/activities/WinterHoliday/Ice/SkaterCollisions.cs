namespace Mobbi.WinterHoliday;

/// <summary>Keeps a skater apart from the other skaters on the lake, and detects collisions with them.</summary>
sealed class SkaterCollisions(Skater skater)
{
    /// <summary>Maximum distance between two skaters for a collision, in units.</summary>
    const float BumpDistance = .75f;

    /// <summary>Maximum angle between a skater's movement and the direction to another skater for a collision, in degrees.</summary>
    const float BumpAngle = 45;

    /// <summary>Minimum distance between two skaters, in units. Skaters who are closer are pushed apart.</summary>
    const float PersonalSpace = 1;

    /// <summary>
    /// Speed at which two skaters are pushed apart, in units per second for each unit that they are closer than
    /// <see cref="PersonalSpace"/>.
    /// </summary>
    const float SeparationSpeed = 5;

    static Skater[] AllSkaters => SkateController.Instance.skaters;

    /// <summary>Pushes the skater away from other skaters who are too close. Called every frame.</summary>
    public void KeepDistance()
    {
        if (skater.IsDragged || skater.IsInAir) return;
        foreach (var other in AllSkaters)
        {
            if (other == skater || other.IsDragged || other.IsInAir) continue;
            var offset = (skater.Transform.Position - other.Transform.Position).With(y: 0);
            float distance = offset.Length();
            if (distance is > 0 and < PersonalSpace)
                skater.MoveOnIce(offset / distance * ((PersonalSpace - distance) * SeparationSpeed));
        }
    }

    /// <summary>Whether the skater is about to run into another skater.</summary>
    /// <param name="partner">Partner in a pair spin, who is ignored, or null.</param>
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
