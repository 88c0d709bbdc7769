using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Whoever is given it reads aloud.</summary>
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

    /// <summary>Back to the bench, out of whatever hand or finger has it.</summary>
    public void Reset()
    {
        CancelDrag();
        Release();
    }

    /// <summary>Luggage needs the same two hands.</summary>
    public void TakeFrom(TSG_Tottle reader)
    {
        if (Holder == reader) Reset();
    }

    protected override void HandleTouchBegin(PointerEvent eventData) => Sound.Restart("sfx_tsg_paper_rustle", Transform);
}
