using Mobbi.Sensors;
using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>Detects figures in the fire truck's path, and warns them with a skid and a beep.</summary>
sealed class TruckObstacles(WakeUpFireTruck truck)
{
    // Delay after which the sensors look again, because the way may then be free, in seconds.
    const float ScanSeconds = .2f;

    const float BeepSeconds = .5f;
    const float BeepProbability = .4f;
    const string SkidSound = "sfx_fr_mobbi_firetruck_tyre_skid";
    const string BeepSound = "sfx_fr_mobbi_firetruck_beep";

    readonly List<SensorData> targets = [];

    public bool AreInTheWay => targets.Count > 0;

    public void Clear() => targets.Clear();

    public void Detect()
    {
        targets.AddRange(truck.lowerSensor.CollectSensorData());
        targets.AddRange(truck.upperSensor.CollectSensorData());
    }

    /// <summary>Plays a skidding sound, and sometimes a beep. If there is no alarm, the figures make way.</summary>
    public void Warn()
    {
        if (!Sound.IsPlaying(SkidSound)) Firehouse.PlayAudio(AudioId.FiretruckTyreSkid);
        if (GameRandom.Happens(BeepProbability)) truck.After(BeepSeconds, PlayBeep);
        truck.After(ScanSeconds, Clear);
        if (!Firehouse.IsAlarmSounding) AskToMakeWay();
    }

    void AskToMakeWay()
    {
        foreach (var target in targets) target.Transform?.Get<WakeUpFig>()?.MakeWay();
    }

    static void PlayBeep()
    {
        if (!Sound.IsPlaying(BeepSound)) Firehouse.PlayAudio(AudioId.FiretruckBeep);
    }
}
