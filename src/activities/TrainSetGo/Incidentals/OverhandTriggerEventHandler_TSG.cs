namespace Mobbi.TrainSetGo;

/// <summary>Hangs over the rails, and knocks off the train what was built too high. It needs a trigger beside it.</summary>
public class OverhandTriggerEventHandler_TSG : Component, ITriggerEnter
{
    void ITriggerEnter.OnTriggerEnter(Collider other) =>
        BrickBuildingController_MKTR.Instance.OrNull()?.HandleOverhangTriggerEnter(other);
}
