using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A place for bricks on the train, as long as its cart is there.</summary>
public class BuildAttachPoint_MKTR : BuildAttachPoint
{
    /// <summary>It pulls bricks in from so far, as a share of the screen's height: about two fingertips.</summary>
    public const float Reach = .14f;

    public BuildAttachPoint_MKTR() => snapDistance = Reach;

    /// <summary>Its cart is there, too.</summary>
    public override bool IsFirm => IsActiveAndEnabled && base.IsFirm;
}
