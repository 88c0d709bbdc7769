namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a sink. If a character stands in front of the sink, a tap opens the hand-washing game. Otherwise, a tap calls a character,
/// or turns the water taps on or off if no character is available.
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
        room.PlayAny(SplashClips);
    }
}
