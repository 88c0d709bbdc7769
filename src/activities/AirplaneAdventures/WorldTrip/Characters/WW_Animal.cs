namespace Mobbi.AirplaneAdventures;

/// <summary>Wriggles and calls at a tap.</summary>
public class WW_Animal : WW_Character
{
    public WW_Controller.AudioId animalOTAudoID = WW_Controller.AudioId.Animal_OT_Generic;

    public override void HandleTimeOut() => PerformInteraction();

    protected override float React()
    {
        animator.SetTrigger("Tap");
        game.PlayVO(animalOTAudoID);
        return 2;
    }

    /// <summary>Only one who stands about greets.</summary>
    protected void TurnAndGreet(Transform target, Action greet)
    {
        if (IsIdle() && Seat is null) TurnTo(target, greet);
    }
}
