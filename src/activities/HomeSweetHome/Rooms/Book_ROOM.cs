namespace Mobbi.HomeSweetHome;

/// <summary>Component for a story book. A figure that holds the book reads it aloud.</summary>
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
