namespace Mobbi.HomeSweetHome;

/// <summary>Girl in the bedroom, who can read the story book aloud.</summary>
public sealed class Wrenna_ROOM : RoomTottle
{
    public PropHoldPoint hands = null!;
    public Book_ROOM book = null!;

    /// <summary>Position on the floor beside the bed.</summary>
    public Transform besideBed = null!;

    /// <summary>Makes the girl drop anything that she is holding and fetch the story book. Has no effect if she already has it.</summary>
    public void GoGetTheBook()
    {
        if (hands.IsOccupiedBy(book)) return;
        CancelDrag();
        ReleaseBook();
        StartTaskOnTap(FetchBook);
    }

    /// <summary>Makes the girl drop anything that she is holding, such as the story book.</summary>
    public void ReleaseBook() => hands.Attached?.Detach();

    IEnumerator<Wait> FetchBook(FigureTask task)
    {
        if (IsAttached) yield return task.HopTo(() => besideBed);
        yield return task.TurnTo(book.Transform);
        yield return task.Seek(book.Transform, stoppingDistance: 1, doRun: true, cancelCondition: () => book.IsDragging);
        Sound.Play("sfx_rem_jump", book.Transform);
        book.TryHopToAttachPoint(hands, height: 1, duration: .5f);
        yield return Wait.While(() => hands.IsReservedFor(book));
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }
}
