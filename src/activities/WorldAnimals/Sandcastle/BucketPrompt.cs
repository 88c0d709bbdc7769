namespace Mobbi.WorldAnimals;

/// <summary>Shakes the bucket to prompt an idle player. Before the first tap on the bucket, the prompt comes sooner.</summary>
sealed class BucketPrompt(BucketBrickSpawner bucket)
{
    /// <summary>Idle time before the bucket shakes if the player has never tapped it, in seconds.</summary>
    const float FirstCallDelay = 2;

    float idleTime;
    bool hasBeenTapped;

    float Delay => hasBeenTapped ? bucket.callToActionTime : FirstCallDelay;

    public void HandleTap() => hasBeenTapped = true;

    /// <summary>Resets the idle time.</summary>
    public void Postpone() => idleTime = 0;

    /// <summary>Advances the idle time by one frame, and shakes the bucket when the prompt is due.</summary>
    public void Advance()
    {
        idleTime += Time.Delta;
        if (idleTime < Delay) return;
        idleTime = 0;
        bucket.CallToAction();
    }
}
