namespace Mobbi.HomeSweetHome;

/// <summary>Story book that is read aloud while a figure holds it. A tap makes the girl in the bedroom fetch it.</summary>
public sealed class Book_ROOM : RoomProp
{
    public Wrenna_ROOM girl = null!;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Sound.PlayIfIdle(VO.sd_tottle_storybook_loop, Transform);
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Sound.Stop(VO.sd_tottle_storybook_loop, Transform);
    }

    protected override void HandleTap() => girl.GoGetTheBook();
}
