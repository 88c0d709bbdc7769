namespace Mobbi;

/// <summary>Idle timer, which prompts the player after a period without touches.</summary>
public interface ITimeOutController
{
    /// <summary>Restarts the idle timer, which prompts the player after a period without touches.</summary>
    void ResetTimeout();

    /// <summary>Stops the idle timer, so that the player is no longer prompted.</summary>
    void CancelTimeout();
}
