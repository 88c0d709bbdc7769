namespace Mobbi.ConstructionSite;

/// <summary>Keeps a worker's eyes closed for a given time, for example while he strains on the toilet.</summary>
/// <param name="showEyes">Opens (true) or closes (false) the worker's eyes.</param>
sealed class ClosedEyes(WorkerAtLunch worker, Action<bool> showEyes)
{
    double closedUntil;
    bool eyesForceClosed;

    /// <summary>Whether the eyes are being kept closed. The worker does not blink meanwhile.</summary>
    public bool AreClosed => eyesForceClosed;

    /// <summary>Keeps the eyes closed for at least the given number of seconds.</summary>
    public void Close(float seconds) => closedUntil = Math.Max(closedUntil, Time.Now + seconds);

    /// <summary>Cancels the remaining time, so that the eyes open in the next frame.</summary>
    public void Release() => closedUntil = 0;

    /// <summary>Updates whether the worker's eyes are open. Called once per frame.</summary>
    public void Update()
    {
        bool wasClosed = eyesForceClosed;
        eyesForceClosed = Time.Now < closedUntil;
        if (eyesForceClosed) worker.ResetNeckRotations();
        if (eyesForceClosed || wasClosed) showEyes(!eyesForceClosed);
    }
}
