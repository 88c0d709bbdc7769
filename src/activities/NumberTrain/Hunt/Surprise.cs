namespace Mobbi.SeasonalHunt;

/// <summary>Gets out of a box, and away.</summary>
public abstract class Surprise : Component
{
    public SoundClip? popUpClip;

    protected override void OnStarted() => this.Add<SoundSource>().PlayOneShot(popUpClip);

    /// <summary>Slowly at first, and gone at the end.</summary>
    protected void Leave(Vector3 direction, float seconds, SoundClip? clip)
    {
        this.Get<SoundSource>()?.PlayOneShot(clip);
        var start = Transform.Position;
        Over(seconds, progress => Transform.Position = start + direction * (progress * progress * progress), Object.Destroy);
    }

    protected static float RandomSide() => Chance.Happens(.5f) ? 1 : -1;
}
