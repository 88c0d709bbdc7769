namespace Mobbi.OnTheRoad;

/// <summary>Component for a car radio with five stations. An animal in its window shows the speed of the car and the music.</summary>
public sealed class RoadRadio : Component
{
    /// <summary>Pictures of the animals, one for each station.</summary>
    public List<SceneObject> pictures = [];

    public UiButton up = null!;
    public UiButton down = null!;

    /// <summary>Index of the current station, starting with 1.</summary>
    public int station { get; private set; } = 1;

    public int stationCount => pictures.Count;

    /// <summary>Selects a station by its one-based number, and returns the number of the current station.</summary>
    public int SetStation(int newStation)
    {
        station = newStation;
        for (int i = 0; i < pictures.Count; i++) pictures[i].IsActive = i == station - 1;
        up.IsInteractable = station < stationCount;
        down.IsInteractable = station > 1;
        pictures[station - 1].Transform.PunchScale(new(.3f), .5f, vibrato: 4);
        return station;
    }

    /// <summary>Selects the next station, if there is one. Returns the number of the current station.</summary>
    public int DialUp() => SetStation(Math.Min(station + 1, stationCount));

    /// <summary>Selects the previous station, if there is one. Returns the number of the current station.</summary>
    public int DialDown() => SetStation(Math.Max(station - 1, 1));
}
