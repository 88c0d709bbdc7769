namespace Mobbi.TrainSetGo;

/// <summary>The shelf does not count by itself: one clock for the whole line knows when the child is idle, and tells the yard.</summary>
public class TimeoutController_MKTR : Component, ITimeOutController, ITimeOutHandler
{
    public void ResetTimeout() { }

    public void CancelTimeout() { }

    public void HandleTimeOut() { }
}
