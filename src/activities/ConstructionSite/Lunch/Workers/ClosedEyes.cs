namespace Mobbi.ConstructionSite;

/// <summary>Keeps the eyes of a worker closed for a while, for example while he makes an effort.</summary>
/// <param name="showEyes">Opens (true) or closes (false) the worker's eyes.</param>
sealed class ClosedEyes(WorkerAtLunch worker, Action<bool> showEyes)
{
    double closedUntil;
    bool eyesForceClosed;

    /// <summary>Whether the eyes are currently kept closed, so that the worker must not blink.</summary>
    public bool AreClosed => eyesForceClosed;

    /// <summary>Keeps the eyes closed for at least the given number of seconds.</summary>
    public void Close(float seconds) => closedUntil = Math.Max(closedUntil, Time.Now + seconds);

    /// <summary>Lets the eyes open in the next frame.</summary>
    public void Release() => closedUntil = 0;

    /// <summary>Opens or closes the eyes. Called once per frame.</summary>
    public void Update()
    {
        bool wasClosed = eyesForceClosed;
        eyesForceClosed = Time.Now < closedUntil;
        if (eyesForceClosed) worker.ResetNeckRotations();
        if (eyesForceClosed || wasClosed) showEyes(!eyesForceClosed);
    }
}
