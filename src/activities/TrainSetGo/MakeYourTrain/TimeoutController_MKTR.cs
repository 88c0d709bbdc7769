namespace Mobbi.TrainSetGo;

/// <summary>Idle timer of the brick shelf that does nothing. The railway line's main controller already detects an idle player.</summary>
public class TimeoutController_MKTR : Component, ITimeOutController, ITimeOutHandler
{
    public void ResetTimeout() { }

    public void CancelTimeout() { }

    public void HandleTimeOut() { }
}
