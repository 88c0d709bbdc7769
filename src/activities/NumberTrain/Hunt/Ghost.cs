namespace Mobbi.SeasonalHunt;

/// <summary>Ghost that pops out of a box, moans and flies off-screen.</summary>
public sealed class Ghost : Surprise
{
    public SoundClip? moanClip;

    /// <summary>Makes the ghost fly off-screen in a random direction between sideways and up.</summary>
    public void FlyAway()
    {
        var offset = Blend.Slerp(new(15, 0, 0), new(0, 10, 0), GameRandom.NextValue);
        Leave(offset with { X = offset.X * GetRandomSide() }, seconds: 2, moanClip);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        After(.8f, FlyAway);
    }
}
