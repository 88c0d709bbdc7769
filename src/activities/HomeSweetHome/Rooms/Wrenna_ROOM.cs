namespace Mobbi.HomeSweetHome;

/// <summary>The girl in the bedroom, who can read the story book aloud.</summary>
public sealed class Wrenna_ROOM : RoomTottle
{
    public PropHoldPoint hands = null!;
    public RoomProp book = null!;

    /// <summary>Place on the floor beside the bed.</summary>
    public Transform besideBed = null!;

    /// <summary>Makes the girl put down what she holds, and fetch the book.</summary>
    public void GoGetTheBook()
    {
        if (hands.IsOccupiedBy(book)) return;
        CancelDrag();
        ReleaseBook();
        Do(FetchBook);
    }

    /// <summary>Takes whatever the girl holds out of her hands.</summary>
    public void ReleaseBook() => hands.Attached?.Detach();

    IEnumerator<Wait> FetchBook(FigureTask task)
    {
        if (IsAttached) yield return task.HopTo(() => besideBed);
        yield return task.TurnTo(book.Transform);
        // The girl stops if the player drags the book meanwhile.
        yield return task.Seek(book.Transform, 1, doRun: true, () => book.IsDragging);
        book.AttachToPoint(hands);
        yield return task.TurnTo(Camera.For(this).Transform);
    }
}
