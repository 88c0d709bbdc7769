namespace Toybox;

/// <summary>Simulates that the app loses the focus about once a minute, for up to a second, as on a phone call.</summary>
sealed class FuzzFocus(Random random)
{
    const int FramesPerLoss = 60 * 60;
    const int MaxLostFrames = 60;

    int lostFrames;

    public bool IsLost => lostFrames > 0;

    /// <summary>Takes the focus away at a random time. Returns whether this has happened.</summary>
    public bool TryLose()
    {
        if (!random.HappensOnceIn(FramesPerLoss)) return false;
        lostFrames = random.Next(1, MaxLostFrames);
        World.SetFocus(false);
        return true;
    }

    /// <summary>Waits for a frame, and returns the focus when the time is over.</summary>
    public void Wait()
    {
        lostFrames--;
        if (!IsLost) World.SetFocus(true);
    }

    /// <summary>Returns the focus immediately.</summary>
    public void Restore()
    {
        lostFrames = 0;
        World.SetFocus(true);
    }
}
