namespace Mobbi.TrainSetGo;

/// <summary>
/// Component for an obstacle over the track that knocks high bricks off the train. Needs a trigger collider on the same object.
/// </summary>
public class OverhandTriggerEventHandler_TSG : Component, ITriggerEnter
{
    void ITriggerEnter.OnTriggerEnter(Collider other) =>
        BrickBuildingController_MKTR.Instance.AliveOrNull()?.HandleOverhangTriggerEnter(other);
}
