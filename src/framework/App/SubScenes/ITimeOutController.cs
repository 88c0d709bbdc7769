namespace Mobbi;

/// <summary>Idle timer that runs while the player touches nothing.</summary>
public interface ITimeOutController
{
    /// <summary>Restarts the timer.</summary>
    void ResetTimeout();

    /// <summary>Stops the timer.</summary>
    void CancelTimeout();
}
