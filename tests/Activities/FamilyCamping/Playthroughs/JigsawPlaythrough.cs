using static Mobbi.FamilyCamping.JigsawPuzzlesController;

namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the jigsaw puzzle: chooses the number of pieces, and joins them all.</summary>
sealed class JigsawPlaythrough() : Playthrough("FamilyCamping/Jigsaw")
{
    JigsawPuzzlesController controller = null!;

    protected override void Play()
    {
        controller = Require<JigsawPuzzlesController>();
        Wait(.6f);
        CloseHint();
        if (controller.playState == PlayState.Complete) ReturnToBoard();
        if (controller.playState == PlayState.None) ChoosePuzzle();
        WaitForPromptSometimes();
        RepeatUntil("all pieces have joined", () => controller.playState != PlayState.InProgress, MovePiece, timeout: 400);
        Wait(1.5f);
        WaitForReward("the picture is whole", () => controller.playState == PlayState.Complete);
        CollectStar();
        ReturnToBoard();
    }

    void WaitForPromptSometimes()
    {
        const int PromptSeconds = 9;
        Wait(PickRandom(0, PromptSeconds));
    }

    void CloseHint() =>
        RepeatUntil("the hint is closed", () => !controller.puzzleHint.fullScreenCloseButton.IsActiveInHierarchy, () =>
        {
            Tap(controller.puzzleHint);
            Wait(1);
        });

    void ChoosePuzzle()
    {
        Wait(1);
        Tap($"{PickRandom(4, 9, 9, 16, 25)} pieces");
        TakeScreenshot("How many pieces?");
        RepeatUntil("the picture falls apart", () => controller.playState != PlayState.None, () =>
        {
            Tap(controller.puzzleBoard.puzzleImage);
            Wait(1);
        });
        TakeScreenshot("The pieces");
    }

    void CollectStar()
    {
        var star = controller.collectableObject.collectables.CollectableObjectContainer;
        if (CanTouch(star)) Tap(((Target)star).Named("the star"));
        Wait(3);
        TakeScreenshot("A star");
    }

    // Taps the completed picture until the game returns to the board, where the player chooses the next puzzle.
    void ReturnToBoard() =>
        RepeatUntil("the board is back", () => controller.playState == PlayState.None, () =>
        {
            if (FindAll<Piece>().Find(piece => CanTouch(piece)) is { } piece) Tap(((Target)piece).Named("the picture"));
        });

    // Moves the smallest misplaced group of puzzle pieces to its place in the middle of the screen. If no such group can be touched, moves
    // a random piece away to uncover others.
    void MovePiece()
    {
        var pieces = FindAll<Piece>();
        float piecesPerSide = MathF.Sqrt(pieces.Count);
        var touchablePieces = pieces.FindAll(piece => CanTouch(piece));
        if (touchablePieces.Count == 0) return;
        var misplacedPiece = touchablePieces.FindAll(IsMisplaced).MinBy(static piece => piece.Holder.Transform.Children.Count);
        if (misplacedPiece is not null) Carry(misplacedPiece, GetTargetPosition(misplacedPiece));
        else Carry(PickRandom(touchablePieces), new(PickRandom(-4f, 4f), PickRandom(-2f, 1f), 0));

        bool IsMisplaced(Piece piece) => Vector3.Distance(piece.Transform.Position, GetTargetPosition(piece)) > .2f * piece.Size;

        Vector3 GetTargetPosition(Piece piece)
        {
            var offsetFromCentre = piece.JigsawPiece.Coordinate.AsVector() - new Vector2((piecesPerSide - 1) / 2);
            return new(offsetFromCentre * piece.Size - new Vector2(0, .4f), 0);
        }
    }

    void Carry(Piece piece, Vector3 to)
    {
        var finger = Press(piece).MoveBy(.03f, .03f, seconds: .1f);
        for (int frame = 0; frame < 30; frame++)
        {
            var offset = ((Target)to).Pixel - ((Target)piece.Transform.Position).Pixel ?? default;
            finger.StepToward(finger.Pixel + offset * .4f);
        }
        if (JigsawPuzzlesController.Instance!.Holders.Count is 3 or 6) TakeScreenshot("Piece by piece");
        finger.Lift();
        Wait(.1f);
    }
}
