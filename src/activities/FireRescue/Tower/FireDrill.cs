using AudioId = Mobbi.FireRescue.RT_SceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Makes the rescuer extinguish the fire on his route through the training tower.</summary>
sealed class FireDrill(RT_SceneController training)
{
    const float ExtinguishSeconds = 2;

    RT_Rescuer Rescuer => training.Rescuer;

    /// <summary>Starts to extinguish a fire. The player can neither touch nor drag the rescuer until it is out.</summary>
    public void Extinguish(RT_Fire fire, Action onFireOut)
    {
        HandleFireExtinguishStart();
        fire.RTExtinguish(ExtinguishSeconds, () =>
        {
            HandleFireExtinguishStop();
            onFireOut();
        });
    }

    void HandleFireExtinguishStart()
    {
        Rescuer.CancelDrag();
        Rescuer.TrySetState(new IdleState());
        Rescuer.IsTouchable = false;
        Rescuer.GrabExtinguisher();
        training.TurnOnExtinguisher();
        training.ResetTimeout();
        Sound.RaiseEvent(AudioId.DouseStart, training.Transform);
    }

    void HandleFireExtinguishStop()
    {
        training.ResetTimeout();
        training.TurnOffExtinguisher();
        Rescuer.DropExtinguisher();
        Rescuer.IsTouchable = true;
        Sound.RaiseEvent(AudioId.DouseStop, training.Transform);
    }
}
