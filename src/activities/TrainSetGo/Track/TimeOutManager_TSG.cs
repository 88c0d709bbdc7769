namespace Mobbi.TrainSetGo;

/// <summary>Idle timer that makes all registered handlers prompt the player after each period without a touch.</summary>
public class TimeOutManager_TSG(float timeOutPeriod) : TimeOutManager(timeOutPeriod)
{
    protected override void HandleTimeOut(long counter)
    {
        foreach (var handler in Handlers.ToArray()) handler.AliveOrNull()?.HandleTimeOut();
    }
}
