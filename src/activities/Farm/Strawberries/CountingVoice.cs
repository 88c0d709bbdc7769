namespace Mobbi.Farm;

/// <summary>Counts the strawberries on the plate aloud. Numbers are queued so that they never overlap or cut each other off.</summary>
sealed class CountingVoice(PlatesController plates)
{
    /// <summary>Minimum time before the same number is spoken again, in seconds.</summary>
    public const float RepeatCooldown = .5f;

    readonly Queue<int> counts = [];
    Coroutine? counting;
    Coroutine? speaking;
    (int Number, double Time) lastCount;

    /// <summary>
    /// Queues a number to be spoken after a short delay. If several strawberries land in quick succession, only the last number is spoken.
    /// </summary>
    public void Say(int number) => plates.Restart(ref counting, QueueCount(number));

    IEnumerator<Wait> QueueCount(int number)
    {
        yield return Wait.Seconds(.25f);
        if (number == lastCount.Number && Time.Now < lastCount.Time + RepeatCooldown) yield break;
        lastCount = (number, Time.Now);
        counts.Enqueue(number);
        if (speaking is not { IsRunning: true }) speaking = plates.RunCoroutine(SpeakCounts());
    }

    IEnumerator<Wait> SpeakCounts()
    {
        while (counts.TryDequeue(out int number))
            yield return Wait.Seconds(ScrumptiousStrawberriesController.Instance!.PlayVO(number));
    }
}
