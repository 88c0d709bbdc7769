namespace Mobbi.TrainSetGo;

/// <summary>A brick with a number from 1 to 5 on it.</summary>
public class NumberBrick_MKTR : BrickBuildingProp_MKTR
{
    public int number;
}
