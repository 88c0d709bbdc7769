namespace Mobbi.TrainSetGo;

/// <summary>Idle timer for the train play set. After each period without a touch, all registered handlers prompt the player.</summary>
/// <param name="timeOutPeriod">Length of the period, in seconds.</param>
public class TimeOutManager_TSG(float timeOutPeriod) : TimeOutManager(timeOutPeriod)
{
    protected override void HandleTimeOut(long counter)
    {
        foreach (var handler in Handlers.ToArray()) handler.AliveOrNull()?.HandleTimeOut();
    }
}
