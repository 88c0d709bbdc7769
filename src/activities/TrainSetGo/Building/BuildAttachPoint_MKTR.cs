using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point for bricks on a peg of a train cart. Only available while the cart is active.</summary>
public class BuildAttachPoint_MKTR : BuildAttachPoint
{
    /// <summary>
    /// Maximum snapping distance between a brick and a peg, as a fraction of the screen height. About the width of two fingertips.
    /// </summary>
    public const float ScreenSnapDistance = .14f;

    public BuildAttachPoint_MKTR() => snapDistance = ScreenSnapDistance;

    /// <summary>Whether the peg is part of the train and its cart is active.</summary>
    public override bool IsAnchored => IsActiveAndEnabled && base.IsAnchored;
}
