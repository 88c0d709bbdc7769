namespace Mobbi.RescueAdventure;

/// <summary>Measures how long a pedestrian or driver waits, and determines when they complain.</summary>
/// <param name="complaintInterval">Time between two complaints, in seconds.</param>
public sealed class PatienceTimer(float complaintInterval)
{
    float waitTime;

    /// <summary>Level of the next complaint. It rises with <see cref="Escalate"/>, and is reset when the wait is over.</summary>
    public AgitationLevel Level { get; private set; }

    /// <summary>Updates the timer. Call this once per frame.</summary>
    /// <returns>Whether it is time to complain.</returns>
    public bool UpdateWait(bool isWaiting)
    {
        if (!isWaiting)
        {
            Level = AgitationLevel.Low;
            waitTime = 0;
            return false;
        }
        waitTime += Time.Delta;
        if (waitTime < complaintInterval) return false;
        waitTime = 0;
        return true;
    }

    /// <summary>Raises the level, unless it is already at its maximum.</summary>
    public void Escalate()
    {
        if (Level < AgitationLevel.High) Level++;
    }
}
