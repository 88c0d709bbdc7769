namespace Mobbi.RescueAdventure;

/// <summary>Timer that determines when a waiting pedestrian or driver complains.</summary>
/// <param name="complaintInterval">Interval between complaints, in seconds.</param>
public sealed class PatienceTimer(float complaintInterval)
{
    float waitTime;

    /// <summary>Impatience level of the next complaint. Resets to low when the pedestrian or driver no longer has to wait.</summary>
    public AgitationLevel Level { get; private set; }

    /// <summary>Whether the pedestrian or driver should complain in this frame.</summary>
    public bool IsTimeToComplain { get; private set; }

    /// <summary>Advances the timer, or resets it if the pedestrian or driver is not waiting. Must be called once per frame.</summary>
    public void Update(bool isWaiting)
    {
        if (isWaiting) waitTime += Time.Delta;
        else CalmDown();
        IsTimeToComplain = waitTime >= complaintInterval;
        if (IsTimeToComplain) waitTime = 0;
    }

    /// <summary>Raises the impatience level by one step, up to the maximum.</summary>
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
