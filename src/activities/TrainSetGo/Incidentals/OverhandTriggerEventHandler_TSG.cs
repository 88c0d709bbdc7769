namespace Mobbi.TrainSetGo;

/// <summary>
/// Obstacle above the track that knocks bricks off the train if they reach up to it. Needs a trigger collider on the same object.
/// </summary>
public class OverhandTriggerEventHandler_TSG : Component, ITriggerEnter
{
    void ITriggerEnter.OnTriggerEnter(Collider other) =>
        BrickBuildingController_MKTR.Instance.AliveOrNull()?.HandleOverhangTriggerEnter(other);
}
