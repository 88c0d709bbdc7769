namespace Mobbi.TrainSetGo;

/// <summary>Timetable board whose loudspeaker makes an announcement when the board is tapped.</summary>
public class Timetable : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_brick_station_tannoy);
}
