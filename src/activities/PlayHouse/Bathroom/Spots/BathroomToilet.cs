namespace Mobbi.PlayHouse;

/// <summary>Toilet that flushes and calls a nearby character when tapped, unless it is occupied.</summary>
sealed class BathroomToilet() : BathroomSpot(BathroomSpotType.Toilet), IPointerClick
{
    public SoundClip flushClip = null!;
    public Splash WaterSplash = null!;
    public SoundClip[] SplashClips = [];

    /// <summary>Point in the bathroom where a parent waits for the toilet.</summary>
    public Transform StandbyPoint = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        if (IsOccupied) return;
        room.PlayAudio(flushClip);
        WaterSplash.ShowSplash();
        room.BeckonCharacter(this);
    }

    public override void Signal()
    {
        base.Signal();
        WaterSplash.ShowSplash();
        room.PlayAny(SplashClips);
    }
}
