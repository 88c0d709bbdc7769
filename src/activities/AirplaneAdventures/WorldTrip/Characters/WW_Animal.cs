namespace Mobbi.AirplaneAdventures;

/// <summary>Animal of the world trip. It wriggles and calls when tapped.</summary>
public class WW_Animal : WW_Character
{
    public WW_Controller.AudioId animalOTAudoID = WW_Controller.AudioId.Animal_OT_Generic;

    public override void HandleTimeOut() => PerformInteraction();

    protected override float PlayTapReaction()
    {
        animator.SetTrigger("Tap");
        game.PlayVO(animalOTAudoID);
        return 2;
    }

    /// <summary>Turns the animal towards a target, and then greets the target. Has no effect if the animal is sitting or busy.</summary>
    /// <param name="greet">Called after the turn, to start the greeting.</param>
    protected void TurnAndGreet(Transform target, Action greet)
    {
        if (IsIdle() && Seat is null) TurnTo(target, greet);
    }
}
