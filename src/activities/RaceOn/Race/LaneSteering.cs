namespace Mobbi.RacingCars;

/// <summary>Steering of the player's car. The player changes lanes by tapping a lane or dragging the car.</summary>
sealed class LaneSteering(SceneController_GPRX race)
{
    const string SwapLanesSfxEvent = "play_changing_lane_sfx";

    /// <summary>Time that the car spends in each lane to demonstrate the lanes at the start of the race, in seconds.</summary>
    const float LaneDemoSeconds = 1.25f;

    const float LaneChangeSeconds = .3f;

    bool hasUserInteracted;

    Car_GPRX Car => race.car;

    RoadManager_GPRX RoadManager => race.roadManager;

    public void Subscribe()
    {
        Car.OnDragUpdate += HandleCarDragUpdate;
        RoadManager.OnRoadSegmentAdded += SubscribeRoad;
        RoadManager.OnRoadSegmentRemoved += UnsubscribeRoad;
        RoadManager.SubscribeLaneEvents(HandleInputBoxTap);
    }

    public void Unsubscribe()
    {
        Car.OnDragUpdate -= HandleCarDragUpdate;
        RoadManager.OnRoadSegmentAdded -= SubscribeRoad;
        RoadManager.OnRoadSegmentRemoved -= UnsubscribeRoad;
        UnsubscribeLanes();
    }

    public void UnsubscribeLanes() => RoadManager.UnsubscribeLaneEvents(HandleInputBoxTap);

    /// <summary>Coroutine that demonstrates the three lanes by driving the car in each of them. Stops when the player steers.</summary>
    public IEnumerator<Wait> PlaySceneIntroduction()
    {
        foreach (var lane in race.roadsLanes)
        {
            yield return Wait.Seconds(LaneDemoSeconds);
            if (!race.IsActiveScene || hasUserInteracted) yield break;
            SwapCarLanes(lane);
        }
    }

    void SubscribeRoad(Road_GPRX road)
    {
        foreach (var lane in road.laneHitboxes) lane.OnTap += HandleInputBoxTap;
    }

    void UnsubscribeRoad(Road_GPRX road)
    {
        foreach (var lane in road.laneHitboxes) lane.OnTap -= HandleInputBoxTap;
    }

    void HandleInputBoxTap(ITouchable touchable)
    {
        race.ResetTimeout();
        if (RoadManager.TrafficStop || !Car.CanSwapLanes || touchable is not Tappable_GPRX hitbox) return;
        if (!RoadManager.IsCarMoving)
        {
            // Only a tap on the car itself starts the race. The car hops to show that.
            Car.Hop();
            return;
        }
        hasUserInteracted = true;
        if (hitbox.laneIndex != race.CurrentCarRoadLane) SwapCarLanes(race.roadsLanes[hitbox.laneIndex]);
        else Car.Hop();
    }

    void HandleCarDragUpdate(ITouchable touchable, PointerEvent pointer)
    {
        race.ResetTimeout();
        if (RoadManager.TrafficStop || Car.FreezeCarRotation) return;
        if (!RoadManager.IsCarMoving)
        {
            // Only a tap starts the race.
            Car.Hop();
            return;
        }
        if (Car.DraggingPlane.GetPointUnder(pointer, Camera.GetCameraOf(race)) is not { } point) return;
        var closest = race.roadsLanes.MinBy(lane => Vector3.DistanceSquared(lane, point));
        if (closest == Car.RoadLane) return;
        hasUserInteracted = true;
        SwapCarLanes(closest);
    }

    void SwapCarLanes(Vector3 lane)
    {
        if (!RoadManager.IsCarMoving) return;
        Sound.RaiseEvent(SwapLanesSfxEvent, Car.Transform);
        Car.RoadLane = lane;
        Car.Carrier.MoveTo(LaneChangeSeconds, x: lane.X);
    }
}
