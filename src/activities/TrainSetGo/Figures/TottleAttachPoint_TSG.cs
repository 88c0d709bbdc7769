using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>A place for figures that everybody on the line knows of.</summary>
public class TottleAttachPoint_TSG : AttachPoint
{
    protected override void OnEnabled() => SceneController_TSG.Instance.OrNull()?.RegisterAttachPoint(this);

    protected override void OnDisabled() => SceneController_TSG.Instance.OrNull()?.UnregisterAttachPoint(this);
}
