namespace Mobbi.Farm;

/// <summary>Turns the marks in a toy's movements into the farm's sound ids, so that one clip serves every species.</summary>
public class FarmAnimEvents : AnimationEventHandler
{
    /// <summary>Marks: the toy uses its own voice; an effect plays whose id is the mark's text.</summary>
    public const string Call = "Call", Effect = "Effect";

    /// <summary>The id of its voice, and of the effect of a step. Without one it is silent.</summary>
    public string? call, footstep;

    protected override void OnCreated() => this.Require<Animator>().ClipEventReached += HandleMark;

    protected virtual void HandleMark(ClipEvent mark)
    {
        if (mark.Name == Effect) PlaySFX(mark.Text);
        else if (mark.Name == Call && call is not null) PlayVO(call);
        else if (mark.Name == FigureClips.Step && footstep is not null) PlaySFX(footstep);
    }
}
