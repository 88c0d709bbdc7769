using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point for any figure in the train play set.</summary>
public class TottleAttachPoint_TSG : AttachPoint
{
    protected override void OnEnabled() => SceneController_TSG.Instance.AliveOrNull()?.RegisterAttachPoint(this);

    protected override void OnDisabled() => SceneController_TSG.Instance.AliveOrNull()?.UnregisterAttachPoint(this);
}
