namespace Mobbi.OnTheRoad;

/// <summary>The car's radio has five stations. The livelier the music, the faster the animal in its window, and the car.</summary>
public sealed class RoadRadio : Component
{
    /// <summary>One for each station.</summary>
    public List<SceneObject> pictures = [];

    public UiButton up = null!;
    public UiButton down = null!;

    public int station { get; private set; } = 1;

    public int stationCount => pictures.Count;

    public int SetStation(int newStation)
    {
        station = newStation;
        for (int i = 0; i < pictures.Count; i++) pictures[i].IsActive = i == station - 1;
        up.IsInteractable = station < stationCount;
        down.IsInteractable = station > 1;
        pictures[station - 1].Transform.PunchScale(new(.3f), .5f, 4);
        return station;
    }

    public int DialUp() => SetStation(Math.Min(station + 1, stationCount));

    public int DialDown() => SetStation(Math.Max(station - 1, 1));
}
