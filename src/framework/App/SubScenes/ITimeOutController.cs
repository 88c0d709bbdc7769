namespace Mobbi;

/// <summary>Idle timer that measures the time without touches.</summary>
public interface ITimeOutController
{
    /// <summary>Restarts the idle timer, which measures the time without touches.</summary>
    void ResetTimeout();

    /// <summary>Stops the idle timer, which measures the time without touches.</summary>
    void CancelTimeout();
}
