namespace Mobbi.PlayHouse;

/// <summary>The toilet. While it is free a tap flushes it and calls whoever is near.</summary>
sealed class BathroomToilet() : BathroomSpot(BathroomSpotType.Toilet), IPointerClick
{
    public SoundClip flushClip = null!;
    public Splash WaterSplash = null!;
    public SoundClip[] SplashClips = [];

    /// <summary>Where a parent waits who needs it.</summary>
    public Transform StandbyPoint = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        room.CancelTimeOut();
        if (IsOccupied) return;
        room.PlayAudio(flushClip);
        WaterSplash.Show();
        room.BeckonCharacter(this);
    }

    public override void Signal()
    {
        base.Signal();
        WaterSplash.Show();
        room.PlayAudio(Chance.Pick(SplashClips));
    }
}
