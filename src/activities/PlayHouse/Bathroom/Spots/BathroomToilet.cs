namespace Mobbi.PlayHouse;

/// <summary>Component for a toilet. While the toilet is free, a tap flushes it and calls a nearby character.</summary>
sealed class BathroomToilet() : BathroomSpot(BathroomSpotType.Toilet), IPointerClick
{
    public SoundClip flushClip = null!;
    public Splash WaterSplash = null!;
    public SoundClip[] SplashClips = [];

    /// <summary>Point in the bathroom at which a parent waits until the toilet is free.</summary>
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
