namespace Mobbi.PlayHouse;

/// <summary>Parent in the bedroom, who reads the story book aloud or plays a lullaby.</summary>
sealed class BedroomAdult : BedroomCharacter
{
    public Transform BookAttachPoint = null!;
    public SoundClip readingClip = null!;

    BedroomStoryBook? storyBook;
    Coroutine? reading;

    public bool IsHoldingBook => storyBook is not null;

    public override bool CanHoldGuitar => IsAvailable && !IsHoldingBook && !room.storyBook.IsFlying;

    public bool CanHoldBook => IsAvailable && !IsHoldingGuitar && !room.bedroomGuitar.IsFlying;

    bool IsAvailable => (IsIdle() || IsSitting()) && !isDragged && !IsHopping;

    public override void OnTap(PointerEvent eventData)
    {
        room.CancelTimeOut();
        if (IsHoldingBook) return;
        if (GameRandom.Happens(.75f)) Yawn();
        else if (Seat is null && !IsHoldingGuitar) WaveAt(Camera.GetCameraOf(this).Transform);
    }

    public override void HoldGuitar(BedroomGuitar guitar)
    {
        if (Seat is not null) StepDown();
        base.HoldGuitar(guitar);
    }

    public void HoldBook(BedroomStoryBook book)
    {
        storyBook = book;
        book.AttachTo(BookAttachPoint);
        book.SetOpen(true);
        animator.SetBool("IsReading", true);
        ReleaseExpression();
        Restart(ref reading, ReadBook());
    }

    IEnumerator<Wait> ReadBook()
    {
        float duration = room.audio.StartReading(readingClip);
        yield return Wait.Seconds(duration);
        PutBookAway();
    }

    void PutBookAway()
    {
        var book = storyBook;
        ReleaseBook();
        book?.SnapBack();
    }

    public void ReleaseBook()
    {
        if (storyBook is not { } book) return;
        storyBook = null;
        reading?.Stop();
        room.audio.StopReading();
        animator.SetBool("IsReading", false);
        this.SetTriggerBriefly("PutDownItem", resetAfter: .1f);
        book.Transform.Parent = null;
        book.SetOpen(false);
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        PutBookAway();
    }
}
