namespace Mobbi.TrainSetGo;

/// <summary>The board of the trains, with the loudspeaker that calls them out.</summary>
public class Timetable : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_brick_station_tannoy);
}
