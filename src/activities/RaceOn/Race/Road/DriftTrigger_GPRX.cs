namespace Mobbi.RacingCars;

/// <summary>Trigger in a sharp bend, which makes the player's car drift during a speed boost.</summary>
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
