namespace Mobbi.Farm;

/// <summary>
/// Component that plays a character's own sounds for the animation events of animation clips that several characters share.
/// </summary>
public class FarmAnimEvents : AnimationEventHandler
{
    /// <summary>Name of the animation event that plays the character's call.</summary>
    public const string Call = "Call";

    /// <summary>Name of the animation event that plays a sound effect. The text of the event is the id of the sound effect.</summary>
    public const string Effect = "Effect";

    /// <summary>Id of the sound of the character's call. Null for none.</summary>
    public string? call;

    /// <summary>Id of the sound of the character's footsteps. Null for none.</summary>
    public string? footstep;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleClipEvent;

    protected virtual void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == Effect) PlaySFX(mark.Text);
        else if (mark.Name == Call && call is not null) PlayVO(call);
        else if (mark.Name == FigureClips.Step && footstep is not null) PlaySFX(footstep);
    }
}
