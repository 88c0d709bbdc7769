using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A place for bricks on the train, as long as its cart is there.</summary>
public class BuildAttachPoint_MKTR : BuildAttachPoint
{
    /// <summary>It pulls bricks in from so far, as a share of the screen's height: about two fingertips.</summary>
    public const float ScreenSnapDistance = .14f;

    public BuildAttachPoint_MKTR() => snapDistance = ScreenSnapDistance;

    /// <summary>Its cart is there, too.</summary>
    public override bool IsAnchored => IsActiveAndEnabled && base.IsAnchored;
}
