namespace Mobbi.PlayHouse;

/// <summary>
/// The sink. A tap opens the hand-washing game if a character stands in front of it. Otherwise the tap calls a character, or toggles the
/// faucets if no character comes.
/// </summary>
sealed class BathroomSink() : BathroomSpot(BathroomSpotType.Sink), IPointerClick
{
    public SoundClip[] SplashClips = [];
    public BathroomFaucet[] faucets = [];
    public HandwashingController handwashingActivity = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        if (IsOccupied)
        {
            WashHands();
            return;
        }
        if (room.BeckonCharacter(this)) return;
        foreach (var faucet in faucets) faucet.Toggle();
    }

    public void WashHands()
    {
        TurnOffFaucets();
        if (room.IsActiveScene) handwashingActivity.Open();
    }

    public void TurnOffFaucets()
    {
        foreach (var faucet in faucets) faucet.TurnOff();
    }

    public override void Signal()
    {
        base.Signal();
        foreach (var faucet in faucets) faucet.Splash();
        room.PlayAudio(Chance.Pick(SplashClips));
    }
}
