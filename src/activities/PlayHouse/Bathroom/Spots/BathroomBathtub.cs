namespace Mobbi.PlayHouse;

/// <summary>Bathtub that emits soap bubbles and calls a nearby character when tapped. Foam rises when a character gets in.</summary>
sealed class BathroomBathtub() : BathroomSpot(BathroomSpotType.Bathtub), IPointerClick
{
    public BathroomFaucet Faucet = null!;
    public Splash WaterSplash = null!;
    public SoundClip[] SplashClips = [];
    public BathroomSudsmaster Suds = null!;
    public BathroomBubbleGun BubbleGun = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        ShootBubbles();
        if (!IsOccupied) room.BeckonCharacter(this);
    }

    public void ShootBubbles() => BubbleGun.ShootBubbles(.1f);

    public void TurnOnFaucet() => Faucet.TurnOn();

    public void TurnOffFaucet() => Faucet.TurnOff();

    public override void Signal()
    {
        base.Signal();
        Splash();
    }

    public void BubbleUp()
    {
        Suds.SetSudsRaisingSpeed(1);
        Suds.SetSudsWobbleSpeed(3);
    }

    public void Splash()
    {
        WaterSplash.ShowSplash();
        room.PlayAny(SplashClips);
    }
}
