using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point for bricks on the train. It can only be used while its cart is active.</summary>
public class BuildAttachPoint_MKTR : BuildAttachPoint
{
    /// <summary>Distance at which bricks snap to the point, as a fraction of the screen height. It is about two fingertips wide.</summary>
    public const float ScreenSnapDistance = .14f;

    public BuildAttachPoint_MKTR() => snapDistance = ScreenSnapDistance;

    /// <summary>Whether the point is part of the train and its cart is active.</summary>
    public override bool IsAnchored => IsActiveAndEnabled && base.IsAnchored;
}
