namespace Mobbi.TrainSetGo;

/// <summary>A brick with a number from one to five on it.</summary>
public class NumberBrick_MKTR : BrickBuildingProp_MKTR
{
    public int number;
}
