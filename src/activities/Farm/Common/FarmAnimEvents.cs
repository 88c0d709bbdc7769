namespace Mobbi.Farm;

/// <summary>Plays a character's own sounds for the events of animation clips that it shares with other characters.</summary>
public class FarmAnimEvents : AnimationEventHandler
{
    /// <summary>Name of the animation event that plays the character's call.</summary>
    public const string Call = "Call";

    /// <summary>Name of the animation event that plays a sound effect. The event's text is the id of the sound effect.</summary>
    public const string Effect = "Effect";

    /// <summary>Id of the sound for the character's call, or null for none.</summary>
    public string? call;

    /// <summary>Id of the sound for the character's footsteps, or null for none.</summary>
    public string? footstep;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleClipEvent;

    protected virtual void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == Effect) PlaySFX(mark.Text);
        else if (mark.Name == Call && call is not null) PlayVO(call);
        else if (mark.Name == FigureClips.Step && footstep is not null) PlaySFX(footstep);
    }
}
