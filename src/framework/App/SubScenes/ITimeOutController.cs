namespace Mobbi;

/// <summary>Idle timer that measures the time without touches.</summary>
public interface ITimeOutController
{
    /// <summary>Restarts the timer.</summary>
    void ResetTimeout();

    /// <summary>Stops the timer.</summary>
    void CancelTimeout();
}
