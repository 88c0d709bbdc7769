namespace Mobbi.SeasonalHunt;

/// <summary>Moans, as ghosts do, and is gone through the ceiling.</summary>
public sealed class Ghost : Surprise
{
    public SoundClip? moanClip;

    public void FlyAway()
    {
        var way = Blend.Slerp(new(15, 0, 0), new(0, 10, 0), Chance.Value);
        Leave(way with { X = way.X * AnySide() }, 2, moanClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        After(.8f, FlyAway);
    }
}
