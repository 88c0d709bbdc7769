namespace Mobbi.TrainSetGo;

/// <summary>The timetable, whose loudspeaker makes an announcement when it is tapped.</summary>
public class Timetable : Component
{
    public void PlaySound() => Sound.Restart(Audio_TrainSetGo.SFX.tsg_brick_station_tannoy);
}
