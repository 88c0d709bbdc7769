using static Mobbi.FamilyCamping.JigsawPuzzlesController;

namespace Mobbi.FamilyCamping;

/// <summary>Celebration of the completed jigsaw puzzle, which moves to the centre and grows.</summary>
sealed class PuzzleCelebration(JigsawPuzzlesController room)
{
    const float EnlargedScale = 1.6f;

    /// <summary>Locks the pieces of the completed puzzle, and starts the celebration.</summary>
    public void Start(PieceHolder finished)
    {
        foreach (var piece in finished.GetAllPieces()) piece.LockInPlace();
        room.puzzleHint.SetEnabled(false);
        room.puzzleHint.Hide();
        room.collectableObject.RevealCollectableObject();
        room.PlayAudio(AudioId.JigsawComplete);
        room.PlayAudio(AudioId.Confetti);
        room.PlayAudio(AudioId.KidsCheer);
        foreach (var particles in room.confettis.Append(room.rainConfetti).Append(room.shinyStars)) particles.Play();
        room.ResetTimeout();
        CenterGrowPuzzle(finished.Transform, finished.GetCenter());
    }

    void CenterGrowPuzzle(Transform puzzle, Vector2 centre)
    {
        const float Seconds = 1.25f;
        var tilt = Angle.Euler(-10, 0, 0);
        var centreOffset = (new Vector3(centre, 0) - puzzle.Position) * EnlargedScale;
        puzzle.MoveTo(room.centerPoint.Position - Vector3.Transform(centreOffset, tilt), Seconds);
        puzzle.RotateTo(tilt, Seconds);
        puzzle.ScaleTo(EnlargedScale, Seconds);
        SubSceneSession.FindFor(room).Camera.MoveTo(room.finishView, Seconds);
    }
}
