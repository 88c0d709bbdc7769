namespace Mobbi.TrainSetGo;

/// <summary>Component for a trigger beside the track that raises events when the train comes near and when it has gone.</summary>
public class IncidentalTrigger_TSG : TrainSensor
{
    public event Action? OnTrainEnter;

    public event Action? OnTrainExit;

    protected override void HandleEnter() => OnTrainEnter?.Invoke();

    protected override void HandleExit() => OnTrainExit?.Invoke();
}
