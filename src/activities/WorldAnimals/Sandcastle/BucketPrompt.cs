namespace Mobbi.WorldAnimals;

/// <summary>
/// Makes the bucket shake when the player has been idle. Before the first tap on the bucket, the player is prompted sooner.
/// </summary>
sealed class BucketPrompt(BucketBrickSpawner bucket)
{
    /// <summary>Idle time before the bucket shakes if the player has never tapped it, in seconds.</summary>
    const float FirstCallDelay = 2;

    float idleTime;
    bool hasBeenTapped;

    float Delay => hasBeenTapped ? bucket.callToActionTime : FirstCallDelay;

    public void HandleTap() => hasBeenTapped = true;

    /// <summary>Starts to count the idle time again.</summary>
    public void Postpone() => idleTime = 0;

    /// <summary>Counts a frame in which the player has been idle.</summary>
    public void Advance()
    {
        idleTime += Time.Delta;
        if (idleTime < Delay) return;
        idleTime = 0;
        bucket.CallToAction();
    }
}
