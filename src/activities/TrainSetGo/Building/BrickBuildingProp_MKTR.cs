using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>A brick for the train, as fingers hold it.</summary>
public class BrickBuildingProp_MKTR : BrickBuildingProp
{
    /// <summary>It falls where others lie, and not behind the train.</summary>
    public override void LetGo() => Transform.Position = Transform.Position with { Z = draggingPlane.Z };
}
