namespace Mobbi.SeasonalHunt;

/// <summary>Moans, as ghosts do, and is gone through the ceiling.</summary>
public sealed class Ghost : Surprise
{
    public SoundClip? moanClip;

    public void FlyAway()
    {
        var offset = Blend.Slerp(new(15, 0, 0), new(0, 10, 0), Chance.Value);
        Leave(offset with { X = offset.X * RandomSide() }, 2, moanClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        After(.8f, FlyAway);
    }
}
