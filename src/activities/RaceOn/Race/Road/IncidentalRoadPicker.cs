namespace Mobbi.RacingCars;

/// <summary>Inserts a random special road segment after a random number of ordinary ones.</summary>
sealed class IncidentalRoadPicker(RoadManager_GPRX roadManager)
{
    const int MinInterval = 6;
    const int MaxInterval = 14;

    // Number of segments since the last special one.
    int roadIncidentalCounter;

    int maxCountBetweenRoadIncidentals;

    public void Reset() => roadIncidentalCounter = 0;

    /// <summary>Picks a random number of segments until the next special one.</summary>
    public void ScheduleNext() => maxCountBetweenRoadIncidentals = GameRandom.Range(MinInterval, MaxInterval + 1);

    /// <summary>Returns the prefab of a special road segment if one is due, or null. Call this once for each new segment.</summary>
    public Road_GPRX? TakeIfDue()
    {
        roadIncidentalCounter++;
        if (roadIncidentalCounter < maxCountBetweenRoadIncidentals || roadManager.incidentalRoads.Length == 0) return null;
        var incidentalRoad = GameRandom.Pick(roadManager.incidentalRoads);
        Reset();
        ScheduleNext();
        return incidentalRoad;
    }
}
