namespace Mobbi.TrainSetGo;

/// <summary>Train brick with a number from 1 to 5.</summary>
public class NumberBrick_MKTR : BrickBuildingProp_MKTR
{
    public int number;
}
