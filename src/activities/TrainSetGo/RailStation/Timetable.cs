namespace Mobbi.TrainSetGo;

/// <summary>Component for a timetable board. Its loudspeaker makes an announcement when the player taps the board.</summary>
public class Timetable : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_brick_station_tannoy);
}
