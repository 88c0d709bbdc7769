namespace Mobbi.SoundsOfSummer;

/// <summary>Keeps a swimming guest at a distance from other swimmers.</summary>
sealed class SwimmerSpacing(SoundsOfSummerSwimmingBehavior swimmer)
{
    /// <summary>Minimum horizontal distance between swimming guests, in units. Any closer, they would overlap on the screen.</summary>
    const float MinSpacing = 1.4f;

    /// <summary>Speed at which overlapping swimmers drift apart, in units per second per unit of overlap.</summary>
    const float DriftRate = 2;

    /// <summary>Minimum distance between a swimming guest and the edges of the screen and the pool, in units.</summary>
    const float EdgeMargin = .8f;

    /// <summary>Maximum z coordinate of swimming guests. Any farther back, they would swim through the rubber ring.</summary>
    const float MaxZ = -.35f;

    Transform Transform => swimmer.Transform;

    /// <summary>
    /// Pushes the guest away from overlapping swimmers and the rubber ring, and keeps the guest on-screen when the window gets narrower.
    /// Called every frame.
    /// </summary>
    public void KeepDistance()
    {
        var position = Transform.Position.Add(x: GetPushFromSwimmers() * DriftRate * Time.Delta);
        var visiblePosition = Camera.GetCameraOf(swimmer).ClampToView(position, EdgeMargin);
        var freePosition = visiblePosition with { Z = MathF.Min(visiblePosition.Z, MaxZ) };
        position = position.MoveToward(freePosition, 2 * DriftRate * Time.Delta);
        Transform.Position = position with { X = MathF.Max(position.X, swimmer.waterMinMax.X + EdgeMargin) };
    }

    /// <summary>Returns the total overlap with other swimmers, in units. Positive values push this guest to the right.</summary>
    float GetPushFromSwimmers()
    {
        var guests = SceneController_SUNS.Instance.tottles;
        int ownIndex = guests.FindIndex(guest => guest.Swimming == swimmer);
        float push = 0;
        for (int i = 0; i < guests.Count; i++)
            if (i != ownIndex && guests[i].Swimming.IsSwimming) push += GetPushFrom(guests[i], isBefore: i < ownIndex);
        return push;
    }

    // Returns the overlap with another guest. Positive if this guest moves to the right. At equal positions, the later guest in the list
    // moves to the right.
    float GetPushFrom(Tottle_SUNS guest, bool isBefore)
    {
        float offset = Transform.Position.X - guest.Transform.Position.X;
        float overlap = MathF.Max(MinSpacing - MathF.Abs(offset), 0);
        bool isTie = offset == 0;
        bool movesRight = offset > 0 || isTie && isBefore;
        return movesRight ? overlap : -overlap;
    }
}
