namespace Mobbi.TrainSetGo;

/// <summary>Lets something happen once each time the train passes.</summary>
public class IncidentalTrigger_TSG : TrainSensor
{
    public event Action? OnTrainEnter, OnTrainExit;

    protected override void HandleEnter() => OnTrainEnter?.Invoke();

    protected override void HandleExit() => OnTrainExit?.Invoke();
}
