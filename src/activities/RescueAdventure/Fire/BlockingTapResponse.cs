namespace Mobbi.RescueAdventure;

/// <summary>Base class for components that react to a tap, and ignore further taps until the reaction is over.</summary>
public abstract class BlockingTapResponse : Component, IPointerClick
{
    public SoundSource aSource = null!;

    /// <summary>Cooldown after a tap during which further taps are ignored, in seconds.</summary>
    public float reactionDelay = 2.5f;

    Coroutine? reaction;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (reaction is { IsRunning: true }) return;
        PlayResponse();
        After(ref reaction, reactionDelay, HandleFinished);
    }

    /// <summary>Starts the reaction to a tap.</summary>
    protected abstract void PlayResponse();

    /// <summary>Called when the reaction to a tap is over. Does nothing by default.</summary>
    protected virtual void HandleFinished() { }
}
