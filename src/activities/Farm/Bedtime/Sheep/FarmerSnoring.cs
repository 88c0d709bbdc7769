using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Snoring sounds of the farmer, which get louder as he sleeps more deeply.</summary>
sealed class FarmerSnoring(SleepinngFarmer farmer)
{
    /// <summary>Increase in volume per level of sleep.</summary>
    const float VolumeStep = .25f;

    Coroutine? snoring;

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    /// <summary>Starts playing snores at random intervals.</summary>
    /// <param name="sleepDepth">Level of sleep, starting at 1. Higher levels are louder.</param>
    public void Start(int sleepDepth) => snoring = farmer.RunCoroutine(SnoreRepeatedly(sleepDepth * VolumeStep));

    public void Stop()
    {
        snoring?.Stop();
        Bedtime.StopVO(AudioVO.AdultVO_Snore);
    }

    static IEnumerator<Wait> SnoreRepeatedly(float volume)
    {
        while (true)
        {
            Bedtime.PlayVO(AudioVO.AdultVO_Snore);
            Bedtime.SetVolumeVO(AudioVO.AdultVO_Snore, volume);
            yield return Wait.Seconds(GameRandom.Range(6, 12f));
        }
    }
}
