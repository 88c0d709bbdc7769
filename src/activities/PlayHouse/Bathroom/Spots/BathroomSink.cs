namespace Mobbi.PlayHouse;

/// <summary>The wash basin. A tap opens the hand-washing game for whoever stands there, calls somebody, or lets the water run.</summary>
sealed class BathroomSink() : BathroomSpot(BathroomSpotType.Sink), IPointerClick
{
    public SoundClip[] SplashClips = [];
    public BathroomFaucet[] faucets = [];
    public HandwashingController handwashingActivity = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        if (IsOccupied) WashHands();
        else if (!room.BeckonCharacter(this))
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
