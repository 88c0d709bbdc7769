namespace Mobbi.Farm;

/// <summary>Plays a character's own sounds at the animation events of its clips, so that all species can share the clips.</summary>
public class FarmAnimEvents : AnimationEventHandler
{
    /// <summary>Name of the animation event that plays the character's call.</summary>
    public const string Call = "Call";

    /// <summary>Name of the animation event that plays the sound effect in the event's text.</summary>
    public const string Effect = "Effect";

    /// <summary>Sound id of the character's call. Null for silence.</summary>
    public string? call;

    /// <summary>Sound id of the character's footsteps. Null for silence.</summary>
    public string? footstep;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleClipEvent;

    protected virtual void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == Effect) PlaySFX(mark.Text);
        else if (mark.Name == Call && call is not null) PlayVO(call);
        else if (mark.Name == FigureClips.Step && footstep is not null) PlaySFX(footstep);
    }
}
