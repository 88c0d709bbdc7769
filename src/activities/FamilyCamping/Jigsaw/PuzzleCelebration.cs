using static Mobbi.FamilyCamping.JigsawPuzzlesController;

namespace Mobbi.FamilyCamping;

/// <summary>Celebration of a completed jigsaw puzzle, which moves to the centre and grows.</summary>
sealed class PuzzleCelebration(JigsawPuzzlesController controller)
{
    const float EnlargedScale = 1.6f;

    /// <summary>Locks the pieces of the completed puzzle, and starts the celebration.</summary>
    public void Start(PieceHolder finished)
    {
        foreach (var piece in finished.GetAllPieces()) piece.LockInPlace();
        controller.puzzleHint.SetEnabled(false);
        controller.puzzleHint.Hide();
        controller.collectableObject.RevealCollectableObject();
        controller.PlayAudio(AudioId.JigsawComplete);
        controller.PlayAudio(AudioId.Confetti);
        controller.PlayAudio(AudioId.KidsCheer);
        foreach (var particles in controller.confettis.Append(controller.rainConfetti).Append(controller.shinyStars)) particles.Play();
        controller.ResetTimeout();
        CenterGrowPuzzle(finished.Transform, finished.GetCenter());
    }

    void CenterGrowPuzzle(Transform puzzle, Vector2 centre)
    {
        const float Seconds = 1.25f;
        var tilt = Angle.Euler(-10, 0, 0);
        var centreOffset = (new Vector3(centre, 0) - puzzle.Position) * EnlargedScale;
        puzzle.MoveTo(controller.centerPoint.Position - Vector3.Transform(centreOffset, tilt), Seconds);
        puzzle.RotateTo(tilt, Seconds);
        puzzle.ScaleTo(EnlargedScale, Seconds);
        SubSceneSession.FindFor(controller).Camera.MoveTo(controller.finishView, Seconds);
    }
}
