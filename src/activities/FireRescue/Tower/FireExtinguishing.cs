using AudioId = Mobbi.FireRescue.RT_SceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Controls how the rescuer extinguishes the fire on his route through the training tower.</summary>
sealed class FireExtinguishing(RT_SceneController controller)
{
    const float ExtinguishSeconds = 2;

    RT_Rescuer Rescuer => controller.Rescuer;

    /// <summary>Makes the rescuer extinguish a fire. He cannot be tapped or dragged until the fire is out.</summary>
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
        controller.TurnOnExtinguisher();
        controller.ResetTimeout();
        Sound.RaiseEvent(AudioId.DouseStart, controller.Transform);
    }

    void HandleFireExtinguishStop()
    {
        controller.ResetTimeout();
        controller.TurnOffExtinguisher();
        Rescuer.DropExtinguisher();
        Rescuer.IsTouchable = true;
        Sound.RaiseEvent(AudioId.DouseStop, controller.Transform);
    }
}
