namespace Mobbi.OnTheRoad;

/// <summary>
/// Car radio with five stations. The higher the station, the faster the music and the car. An animal in the radio's window represents the
/// speed.
/// </summary>
public sealed class RoadRadio : Component
{
    /// <summary>Animal pictures in the radio's window, indexed by station.</summary>
    public List<SceneObject> pictures = [];

    public UiButton up = null!;
    public UiButton down = null!;

    /// <summary>One-based number of the current radio station.</summary>
    public int station { get; private set; } = 1;

    public int stationCount => pictures.Count;

    /// <summary>Selects a radio station by its one-based number. Returns the current station's number.</summary>
    public int SetStation(int newStation)
    {
        station = newStation;
        var stationPicture = pictures[station - 1];
        foreach (var picture in pictures) picture.IsActive = picture == stationPicture;
        up.IsInteractable = station < stationCount;
        down.IsInteractable = station > 1;
        stationPicture.Transform.PunchScale(new(.3f), seconds: .5f, vibrato: 4);
        return station;
    }

    /// <summary>Selects the next radio station, if there is one. Returns the current station's one-based number.</summary>
    public int DialUp() => SetStation(Math.Min(station + 1, stationCount));

    /// <summary>Selects the previous radio station, if there is one. Returns the current station's one-based number.</summary>
    public int DialDown() => SetStation(Math.Max(station - 1, 1));
}
