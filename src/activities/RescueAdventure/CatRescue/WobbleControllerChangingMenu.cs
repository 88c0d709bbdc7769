namespace Mobbi.RescueAdventure;

/// <summary>Component that makes the pillars in the cloud wobble while a base needs one of them.</summary>
public sealed class WobbleControllerChangingMenu : WobbleController
{
    protected override bool WobbleCondition() =>
        !CatRescueGameController.Instance.IsRoundComplete
            && brickUIElements.Exists(static element => element is RescuePillarDragOutElement { IsAvailable: true });
}
