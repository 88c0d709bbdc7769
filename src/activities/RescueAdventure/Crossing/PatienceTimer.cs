namespace Mobbi.RescueAdventure;

/// <summary>Measures how long a pedestrian or a driver has been waiting, and determines when they complain.</summary>
/// <param name="complaintInterval">Interval between two complaints, in seconds.</param>
public sealed class PatienceTimer(float complaintInterval)
{
    float waitTime;

    /// <summary>
    /// Level of impatience that the next complaint expresses. Raised by <see cref="RaiseLevel"/>, and reset when the wait is over.
    /// </summary>
    public AgitationLevel Level { get; private set; }

    /// <summary>Whether the pedestrian or driver should complain in this frame.</summary>
    public bool IsTimeToComplain { get; private set; }

    /// <summary>Updates the waiting time. Call this in each frame.</summary>
    public void Update(bool isWaiting)
    {
        if (isWaiting) waitTime += Time.Delta;
        else CalmDown();
        IsTimeToComplain = waitTime >= complaintInterval;
        if (IsTimeToComplain) waitTime = 0;
    }

    /// <summary>Raises the level of impatience by one, up to the maximum.</summary>
    public void RaiseLevel()
    {
        if (Level < AgitationLevel.High) Level++;
    }

    void CalmDown()
    {
        Level = AgitationLevel.Low;
        waitTime = 0;
    }
}
