namespace Mobbi.SeasonalHunt;

/// <summary>Base class for figures that pop out of a box in the seasonal hidden-object game and then leave.</summary>
public abstract class Surprise : Component
{
    /// <summary>Sound that is played when the figure pops out of the box. Null for none.</summary>
    public SoundClip? popUpClip;

    protected override void OnStarted() => this.Add<SoundSource>().PlayOneShot(popUpClip);

    /// <summary>Moves the figure by an offset with increasing speed, and then destroys it.</summary>
    /// <param name="direction">Offset in units.</param>
    /// <param name="seconds">Duration of the movement.</param>
    /// <param name="clip">Sound of the movement, or null.</param>
    protected void Leave(Vector3 direction, float seconds, SoundClip? clip)
    {
        this.Get<SoundSource>()?.PlayOneShot(clip);
        var start = Transform.Position;
        Over(seconds, progress => Transform.Position = start + direction * (progress * progress * progress), Object.Destroy);
    }

    /// <summary>Returns 1 for the right or -1 for the left, at random.</summary>
    protected static float GetRandomSide() => GameRandom.Happens(.5f) ? 1 : -1;
}
