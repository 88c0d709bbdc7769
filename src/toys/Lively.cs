namespace Toybox.Examples;

/// <summary>Answers a finger at once: the living call or wave, things wobble.</summary>
sealed class Lively : Component, IPointerDown
{
    /// <summary>The sound that it answers with.</summary>
    public string voice = "sfx_boing_small";

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        Sound.PlayAgain(voice, Transform);
        if (this.Get<Actor>() is null) Object.Act("Wobble");
        else if (this.Get<Animator>() is { } animator && animator.Has("Wave")) animator.SetTrigger("Wave");
        else this.Get<Animator>()!.Play(AnimalClips.Calling);
    }
}
