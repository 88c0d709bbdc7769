namespace Mobbi.TrainSetGo;

/// <summary>
/// An idle timer for the brick shelf that does nothing. The timer of the line detects when the player is idle, and notifies the yard.
/// </summary>
public class TimeoutController_MKTR : Component, ITimeOutController, ITimeOutHandler
{
    public void ResetTimeout() { }

    public void CancelTimeout() { }

    public void HandleTimeOut() { }
}
