namespace Mobbi.RescueAdventure;

/// <summary>Base class for objects that react to a tap, and ignore further taps until the reaction is over.</summary>
public abstract class BlockingTapResponse : Component, IPointerClick
{
    public SoundSource aSource = null!;

    /// <summary>Tap cooldown, in seconds. Further taps are ignored during this time.</summary>
    public float reactionDelay = 2.5f;

    Coroutine? reaction;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (reaction is { IsRunning: true }) return;
        PlayResponse();
        After(ref reaction, reactionDelay, HandleFinished);
    }

    /// <summary>Plays the reaction to a tap.</summary>
    protected abstract void PlayResponse();

    /// <summary>Called at the end of the tap cooldown. Does nothing by default.</summary>
    protected virtual void HandleFinished() { }
}
