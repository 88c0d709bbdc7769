namespace Mobbi.RescueAdventure;

/// <summary>Answers a tap with something that takes its time, and is deaf until that is over.</summary>
public abstract class BlockingTapResponse : Component, IPointerClick
{
    public SoundSource aSource = null!;

    /// <summary>Seconds until it answers again.</summary>
    public float reactionDelay = 2.5f;

    Coroutine? reaction;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (reaction is { IsRunning: true }) return;
        Respond();
        After(ref reaction, reactionDelay, HandleFinished);
    }

    protected abstract void Respond();

    protected virtual void HandleFinished() { }
}
