namespace Mobbi.RacingCars;

/// <summary>Component for the trigger collider of a bend, in which the player's car drifts during a speed boost.</summary>
public sealed class DriftTrigger_GPRX : Component, ITriggerEnter, ITriggerExit
{
    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<Car_GPRX>() is not null) SceneController_GPRX.Instance.TriggerDrift();
    }

    public void OnTriggerExit(Collider other)
    {
        if (other.Get<Car_GPRX>() is not null) SceneController_GPRX.Instance.StopDrift();
    }
}
