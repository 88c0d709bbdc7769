namespace Mobbi.TrainSetGo;

/// <summary>
/// Idle timer for the brick shelf that does nothing, because the main controller of the railway line already detects an idle player.
/// </summary>
public class TimeoutController_MKTR : Component, ITimeOutController, ITimeOutHandler
{
    public void ResetTimeout() { }

    public void CancelTimeout() { }

    public void HandleTimeOut() { }
}
