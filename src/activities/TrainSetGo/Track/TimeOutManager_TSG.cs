namespace Mobbi.TrainSetGo;

/// <summary>Asks everybody on the line to invite an idle child, one after the other, again and again after each quiet period.</summary>
public class TimeOutManager_TSG(float timeOutPeriod) : TimeOutManager(timeOutPeriod)
{
    protected override void HandleTimeOut(long counter)
    {
        foreach (var handler in Handlers.ToArray()) handler.OrNull()?.HandleTimeOut();
    }
}
