namespace Mobbi.Farm;

/// <summary>Plays a character's own sounds at the animation events of its clips, so that all species can share the clips.</summary>
public class FarmAnimEvents : AnimationEventHandler
{
    /// <summary>Names of animation events: one plays the character's call, the other the sound effect in the event's text.⧉2</summary>
    public const string Call = "Call";
    public const string Effect = "Effect";

    /// <summary>Sound ids of the character's call and of its footsteps. Null for silence.⧉2</summary>
    public string? call;
    public string? footstep;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleClipEvent;

    protected virtual void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == Effect) PlaySFX(mark.Text);
        else if (mark.Name == Call && call is not null) PlayVO(call);
        else if (mark.Name == FigureClips.Step && footstep is not null) PlaySFX(footstep);
    }
}
