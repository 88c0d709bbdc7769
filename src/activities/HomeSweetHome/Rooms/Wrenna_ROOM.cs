namespace Mobbi.HomeSweetHome;

/// <summary>The girl of the bedroom, who has her hands full with the book or with her teddy.</summary>
public sealed class Wrenna_ROOM : RoomTottle
{
    public PropHoldPoint hands = null!;
    public RoomProp book = null!;

    /// <summary>Where she gets down from it.</summary>
    public Transform besideBed = null!;

    /// <summary>Puts down what she holds, and runs for the book.</summary>
    public void GoGetTheBook()
    {
        if (hands.IsOccupiedBy(book)) return;
        CancelDrag();
        ReleaseBook();
        Do(FetchBook);
    }

    public void ReleaseBook() => hands.Attached?.Detach();

    IEnumerator<Wait> FetchBook(FigureTask task)
    {
        if (IsAttached) yield return task.HopTo(() => besideBed);
        yield return task.TurnTo(book.Transform);
        // Whoever has taken it meanwhile keeps it.
        yield return task.Seek(book.Transform, 1, doRun: true, () => book.IsDragging);
        book.AttachToPoint(hands);
        yield return task.TurnTo(Camera.For(this).Transform);
    }
}
