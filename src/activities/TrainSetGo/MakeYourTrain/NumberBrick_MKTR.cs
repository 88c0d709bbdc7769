namespace Mobbi.TrainSetGo;

/// <summary>Component for a train brick with a number from 1 to 5.</summary>
public class NumberBrick_MKTR : BrickBuildingProp_MKTR
{
    public int number;
}
