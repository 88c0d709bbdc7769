namespace Mobbi.TrainSetGo;

/// <summary>Hangs over the rails, and knocks off the train what was built too high. It needs a trigger beside it.</summary>
public class OverhandTriggerEventHandler_TSG : Component, ITriggerEnter
{
    BrickBuildingController_MKTR? brickBuildingController;

    protected override void OnStarted() => brickBuildingController = BrickBuildingController_MKTR.Instance;

    void ITriggerEnter.OnTriggerEnter(Collider other) => brickBuildingController.OrNone()?.HandleOverhangTriggerEnter(other);
}
