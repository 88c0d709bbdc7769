namespace Mobbi.TrainSetGo;

/// <summary>Trigger beside the track that raises events when the train approaches and when it has left again.</summary>
public class IncidentalTrigger_TSG : TrainSensor
{
    public event Action? OnTrainEnter;

    public event Action? OnTrainExit;

    protected override void HandleEnter() => OnTrainEnter?.Invoke();

    protected override void HandleExit() => OnTrainExit?.Invoke();
}
