namespace Mobbi.PlayHouse;

/// <summary>
/// Sink that opens the hand-washing game when tapped while a character is standing there. Otherwise, tapping it calls a character, or turns
/// the water taps on or off if no character is available.
/// </summary>
sealed class BathroomSink() : BathroomSpot(BathroomSpotType.Sink), IPointerClick
{
    public SoundClip[] SplashClips = [];
    public BathroomFaucet[] faucets = [];
    public HandwashingController handwashingActivity = null!;

    /// <summary>Whether the hand-washing game is open.</summary>
    public bool IsWashingHands => handwashingActivity.IsOpen;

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

    /// <summary>Closes the hand-washing game if it is open.</summary>
    public void StopWashingHands()
    {
        if (IsWashingHands) handwashingActivity.ExitHandWashing();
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
