namespace Mobbi.SeasonalHunt;

/// <summary>Base class for characters that pop out of a surprise box and leave.</summary>
public abstract class Surprise : Component
{
    /// <summary>Sound of the character popping out of the box, or null.</summary>
    public SoundClip? popUpClip;

    protected override void OnStarted() => this.Add<SoundSource>().PlayOneShot(popUpClip);

    /// <summary>Accelerates the character away, and then destroys it.</summary>
    /// <param name="direction">Offset to the final position, in units.</param>
    /// <param name="seconds">Duration of the movement, in seconds.</param>
    /// <param name="clip">Sound of the movement, or null.</param>
    protected void Leave(Vector3 direction, float seconds, SoundClip? clip)
    {
        this.Get<SoundSource>()?.PlayOneShot(clip);
        var start = Transform.Position;
        Over(seconds, progress => Transform.Position = start + direction * (progress * progress * progress), Object.Destroy);
    }

    /// <summary>Returns a random horizontal direction: 1 for right or -1 for left.</summary>
    protected static float GetRandomSide() => GameRandom.Happens(.5f) ? 1 : -1;
}
