using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Attach point for the figures of the train play set. While it is enabled, the player can drop any of these figures on it.
/// </summary>
public class TottleAttachPoint_TSG : AttachPoint
{
    protected override void OnEnabled() => SceneController_TSG.Instance.AliveOrNull()?.RegisterAttachPoint(this);

    protected override void OnDisabled() => SceneController_TSG.Instance.AliveOrNull()?.UnregisterAttachPoint(this);
}
