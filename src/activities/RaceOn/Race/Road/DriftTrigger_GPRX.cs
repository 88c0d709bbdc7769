namespace Mobbi.RacingCars;

/// <summary>A bend in which a car with a boost slides.</summary>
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
