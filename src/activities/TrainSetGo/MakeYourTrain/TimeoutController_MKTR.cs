namespace Mobbi.TrainSetGo;

/// <summary>Keeps the panel from counting idle time by itself: along the line, the line does that.</summary>
public class TimeoutController_MKTR : Component, ITimeOutController, ITimeOutHandler
{
    public void ResetTimeout() { }

    public void CancelTimeout() { }

    public void HandleTimeOut() { }
}
