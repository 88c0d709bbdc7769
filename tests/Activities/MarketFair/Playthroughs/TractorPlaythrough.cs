namespace Mobbi.MarketFair.Tests;

/// <summary>
/// Automated playthrough of the tractor scene: reassembles the vegetables on the trailers with taps and drags, and sends the tractor to the
/// fair.
/// </summary>
sealed class TractorPlaythrough() : Playthrough("MarketFair/Tractor")
{
    SceneController_STAT controller = null!;

    IEnumerable<Bricks_STAT> Pieces => controller.Vegetables.SelectMany(static vegetable => vegetable.pieces);

    protected override void Play()
    {
        controller = Require<SceneController_STAT>();
        for (int level = 1; level <= 3; level++) PlayLevel();
    }

    void PlayLevel()
    {
        WatchArrival();
        LoadTrailers();
        SendOff();
    }

    void WatchArrival()
    {
        RepeatUntil("the vegetables are here", () => controller.Vegetables.Any(static vegetable => vegetable.Object.IsActive), () =>
        {
            Wait(1.5f);
            TakeScreenshot("Here comes the tractor");
        });
        Wait(1.6f);
        TakeScreenshot("Oh no, it fell apart");
    }

    void LoadTrailers() =>
        RepeatUntil("all is on the trailers", () => controller.greenCheckButton.IsInteractable && !Pieces.Any(NeedsMove), () =>
        {
            MoveNextPiece();
            Wait(.8f);
            TakeScreenshot("Piece by piece");
        });

    void SendOff()
    {
        var cheers = ListenFor(SFX.mf_kids_cheer);
        int finishedLevel = controller.Level;
        RepeatUntil("it is sent off", () => !controller.greenCheckButton.IsInteractable, () => Tap(controller.greenCheckButton));
        Wait(.8f);
        TakeScreenshot("It sings");
        WaitForReward("they cheer", cheers);
        Wait(.6f);
        TakeScreenshot("Off to the fair");
        WaitUntil("it comes again", () => controller.Level > finishedLevel);
    }

    void MoveNextPiece()
    {
        // A misplaced piece may occupy the place of another piece, so it is removed first.
        var next = Pieces.Where(NeedsMove).OrderByDescending(static piece => piece.IsAttached).FirstOrDefault();
        if (next is null || next.IsHopping) Wait(.3f);
        else if (next.IsAttached) Drag(next, Target.OnScreen(.5f, .12f));
        else PutInPlace(next);
    }

    // Sometimes drags a piece to its place. Otherwise taps the piece, which then hops there.
    void PutInPlace(Bricks_STAT piece)
    {
        var place = FindPlaceFor(piece);
        bool isDragged = place is { IsAvailable: true } && PickRandom(true, false, false);
        if (isDragged) Drag(piece, onto: place!);
        else if (CanTouch(piece)) Tap(piece);
    }

    // Whether a piece of a vegetable is misplaced. The lowest piece belongs on a trailer, and the others belong on the lower pieces of the
    // same vegetable.
    bool NeedsMove(Bricks_STAT piece)
    {
        if (!piece.IsAttached) return true;
        if (piece.IsBaseBrick) return !controller.ActiveTrailerPoints.Contains(piece.AttachPoint);
        return piece.AttachPoint != piece.parentAttachPoint;
    }

    AttachPoint? FindPlaceFor(Bricks_STAT piece) =>
        piece.IsBaseBrick ? controller.ActiveTrailerPoints.FirstOrDefault(static bed => bed.IsAvailable) : piece.parentAttachPoint;
}
