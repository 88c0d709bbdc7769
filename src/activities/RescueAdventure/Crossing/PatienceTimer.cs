namespace Mobbi.RescueAdventure;

/// <summary>Counts how long somebody waits. It is time to complain again and again, and each complaint makes the next one louder.</summary>
/// <param name="each">Seconds from one complaint to the next.</param>
public sealed class PatienceTimer(float each)
{
    float waitTime;

    public AgitationLevel Level { get; private set; }

    /// <summary>Once a frame.</summary>
    /// <returns>Whether it is time to complain.</returns>
    public bool UpdateWait(bool waits)
    {
        if (!waits)
        {
            Level = AgitationLevel.Low;
            waitTime = 0;
            return false;
        }
        waitTime += Time.Delta;
        if (waitTime < each) return false;
        waitTime = 0;
        return true;
    }

    public void Escalate()
    {
        if (Level < AgitationLevel.High) Level++;
    }
}
