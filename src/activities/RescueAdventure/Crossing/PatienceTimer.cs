namespace Mobbi.RescueAdventure;

/// <summary>Measures how long a pedestrian or a driver has been waiting, and determines when they complain.</summary>
/// <param name="complaintInterval">Time between two complaints, in seconds.</param>
public sealed class PatienceTimer(float complaintInterval)
{
    float waitTime;

    /// <summary>Impatience of the next complaint. It rises with <see cref="RaiseLevel"/>, and is reset when the wait is over.</summary>
    public AgitationLevel Level { get; private set; }

    /// <summary>Updates the timer. Call this in each frame.</summary>
    /// <returns>Whether it is time to complain.</returns>
    public bool UpdateAndCheckComplaint(bool isWaiting)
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

    /// <summary>Raises the level by one, up to the maximum.</summary>
    public void RaiseLevel()
    {
        if (Level < AgitationLevel.High) Level++;
    }
}
