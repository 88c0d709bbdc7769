namespace Mobbi.RescueAdventure;

/// <summary>Wobbles the pillar icons in the cloud menu while a staircase base still needs a pillar.</summary>
public sealed class WobbleControllerChangingMenu : WobbleController
{
    protected override bool WobbleCondition() =>
        !CatRescueGameController.Instance.IsRoundComplete
            && brickUIElements.Exists(static element => element is RescuePillarDragOutElement { IsAvailable: true });
}
