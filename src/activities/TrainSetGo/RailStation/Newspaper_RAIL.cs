using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Newspaper. A figure that holds it reads aloud.</summary>
public class Newspaper_RAIL : TwoHandedProp
{
    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        PlaySoundOnTransform(VO.tsg_reading_story_loop, Transform);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        StopSound(VO.tsg_reading_story_loop);
    }

    /// <summary>Returns the newspaper to the bench.</summary>
    public void Reset()
    {
        CancelDrag();
        Release();
    }

    /// <summary>Returns the newspaper to the bench if the given figure is holding it, to free its hands for luggage.</summary>
    public void TakeFrom(TSG_Tottle reader)
    {
        if (Holder == reader) Reset();
    }

    protected override void HandleTouchBegin(PointerEvent eventData) => Sound.Restart("sfx_tsg_paper_rustle", Transform);
}
