namespace Mobbi.Cars;

/// <summary>Car that the player can choose for the maze, with its picture and sounds.</summary>
public sealed record ActiveMazeOption(Car Car, Texture CarSprite)
{
    readonly CarTop top = CarTops.All[Car.Top];

    public string CarEngineRev => top.Engine.ToString();

    public string CarEngineLoop => ((ComponentType_Top.CarEngineLoopID)top.Engine).ToString();

    public string CarEngineBeep => ((ComponentType_Top.CarEngineBeepID)top.Engine).ToString();
}
