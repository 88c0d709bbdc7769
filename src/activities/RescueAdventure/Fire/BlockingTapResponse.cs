namespace Mobbi.RescueAdventure;

/// <summary>Base class for objects that respond to a tap and ignore further taps until the response is over.</summary>
public abstract class BlockingTapResponse : Component, IPointerClick
{
    public SoundSource aSource = null!;

    /// <summary>Duration of the response, in seconds.</summary>
    public float reactionDelay = 2.5f;

    Coroutine? reaction;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (reaction is { IsRunning: true }) return;
        Respond();
        After(ref reaction, reactionDelay, HandleFinished);
    }

    /// <summary>Starts the response.</summary>
    protected abstract void Respond();

    /// <summary>Called when the response is over.</summary>
    protected virtual void HandleFinished() { }
}
