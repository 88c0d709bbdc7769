namespace Mobbi.RescueAdventure;

/// <summary>Lets the pillars in the cloud wobble, as long as some are there and a base waits.</summary>
public sealed class WobbleControllerChangingMenu : WobbleController
{
    protected override bool WobbleCondition() =>
        !CatRescueGameController.Instance.IsRoundComplete
            && brickUIElements.Exists(static element => element is RescuePillarDragOutElement { IsAvailable: true });
}
