namespace Mobbi.ConstructionSite;

/// <summary>Task of a builder who fetches a tower segment, throws it onto the tower, and joins the row of spectators.</summary>
sealed class SegmentDelivery(KeepOnWrecker builder, SceneObject segment)
{
    /// <summary>Pitch of a carried segment relative to the builder's hands, in degrees. It keeps the segment upright.</summary>
    public const float CarryPitch = 81.15f;

    /// <summary>Maximum distance to a destination for the builder to count as having arrived, in units.</summary>
    const float ArrivalDistance = .8f;

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    /// <summary>
    /// Coroutine in which the builder adds the segment to the tower. If it is interrupted before the throw, another builder has to bring
    /// the segment.
    /// </summary>
    public IEnumerator<Wait> BuildTowerSegmentCoroutine(CharacterTask task)
    {
        builder.ObjectOfInterest = null;
        builder.isBusy = true;
        task.Reservations.Reserve(segment, LetGoOfSegment);
        yield return Wait.For(WalkToSegment());
        PickUpSegment();
        yield return Wait.For(CarryToTower());
        // Marks the delivery as complete. Otherwise, the release would assign the segment to another builder.
        builder.isBusy = false;
        task.Reservations.Release(segment);
        ThrowSegment();
        yield return Wait.Seconds(.1f);

        builder.SetNavAgentPriority(1);
        RejoiceAtRandom();
        task.Reservations.Reserve(builder, builder.Halt);
        yield return Wait.For(WalkToSpectators());
        builder.SetNavAgentPriority(0);
        builder.RestartWatching();
    }

    IEnumerator<Wait> WalkToSegment() =>
        builder.WalkTo(Site.wreckTower.GetBrickPickupPosition(), 2 * builder.walkMaxSpeed, ArrivalDistance);

    /// <summary>Coroutine that makes the builder carry the segment to a spot behind the tower.</summary>
    IEnumerator<Wait> CarryToTower() =>
        builder.WalkTo(Site.wreckTower.Transform.Position.Add(z: -2), builder.walkMaxSpeed, ArrivalDistance);

    void ThrowSegment()
    {
        builder.animator.SetTrigger("PutDownItem");
        builder.PlayVoice(builder.uffClips);
        builder.RunCoroutine(AnimateThrowSegmentCoroutine(Site.wreckTower));
    }

    void RejoiceAtRandom()
    {
        const float SilentProbability = 1 / 3f;
        bool staysSilent = GameRandom.Happens(SilentProbability);
        if (!staysSilent) builder.CallAfter(.5f, () => builder.PlayVoice(builder.joyClips));
    }

    void LetGoOfSegment()
    {
        if (builder.isBusy) Site.AliveOrNull()?.AssignSegment(segment, priority: 0);
        builder.isBusy = false;
        builder.animator.SetBool("isHoldingItem", false);
    }

    void PickUpSegment()
    {
        Vector3 carryPosition = new(0, -.757f, .301f);
        var load = segment.Transform;
        float bottom = load.Children.Min(static brick => brick.LocalPosition.Y);
        load.Parent = builder.itemHoldParent;
        load.SetLocalTransform(carryPosition, Angle.Euler(CarryPitch, 0, 0), Vector3.One);
        load.Position -= load.Up * bottom;
        segment.IsActive = true;
        builder.animator.SetBool("isHoldingItem", true);
    }

    /// <summary>Coroutine that throws the segment onto the tower, and adds it there.</summary>
    IEnumerator<Wait> AnimateThrowSegmentCoroutine(WreckTower tower)
    {
        const float SecondsPerUnit = .02f;
        const float MinThrowSeconds = .3f;
        var load = segment.Transform;
        load.Parent = null;
        float seconds = Vector3.Distance(load.Position, tower.Transform.Position) * SecondsPerUnit + MinThrowSeconds;
        yield return load.Fly(tower.Transform.Position, seconds, height: .5f, tower.Transform.Rotation);
        // Waits until the bricks are at rest, before physics starts to move them.
        yield return Wait.Seconds(3 * Time.PhysicsStep);
        tower.AddSegment(segment);
    }

    /// <summary>
    /// Coroutine in which the builder walks to the first free spot in the row of spectators. The spot can change while others arrive.
    /// </summary>
    IEnumerator<Wait> WalkToSpectators()
    {
        float spacing = 2 * builder.Walker.Radius + .25f;
        Vector3 place;
        do
        {
            place = SpectatorRow.GetClosestAvailableSpot(builder, Site.observeRef.Position, spacing);
            builder.SetWalkDestination(place, 2 * builder.walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        while (!builder.Walker.HasArrived || !builder.IsNear(place, .15f));
    }
}
