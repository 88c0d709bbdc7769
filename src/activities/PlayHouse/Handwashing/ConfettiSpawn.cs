namespace Mobbi.PlayHouse;

/// <summary>Confetti that keeps falling from the top of the canvas until the hand-washing game closes.</summary>
sealed class ConfettiSpawn : Component
{
    /// <summary>Minimum start x coordinate of a piece of confetti, in canvas units.</summary>
    const float XOffsetMin = -1000;

    /// <summary>Maximum start x coordinate of a piece of confetti, in canvas units.</summary>
    const float XOffsetMax = 1000;

    /// <summary>Y coordinate at which a piece of confetti wraps around to the top, in canvas units.</summary>
    const float ScreenBottomY = -900;

    public Texture[] confettiVariants = [];
    public Colour[] confettiColors = [];
    public UiImage[] confetti = [];

    public void ToggleConfetti() => confetti.Hide();

    public void StartSpawn()
    {
        foreach (var piece in confetti)
        {
            piece.Object.IsActive = true;
            piece.Texture = GameRandom.Pick(confettiVariants);
            piece.Colour = GameRandom.Pick(confettiColors);
            RunCoroutine(ConfettiFalling(piece.Rect));
        }
    }

    static IEnumerator<Wait> ConfettiFalling(UiRect piece)
    {
        float dropSpeed = GameRandom.Range(100, 300f);
        float spinSpeed = GameRandom.Range(200, 500f);
        piece.AnchoredPosition = GetRandomTopPosition();
        piece.SetScale(GameRandom.Range(.5f, 1));
        yield return Wait.Seconds(GameRandom.Range(0, 2f));
        while (true)
        {
            var position = piece.AnchoredPosition;
            bool hasLeftScreen = position.Y <= ScreenBottomY;
            piece.AnchoredPosition = hasLeftScreen ? GetRandomTopPosition() : position.Add(y: -dropSpeed * Time.Delta);
            piece.Transform.Rotate(z: spinSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    static Vector2 GetRandomTopPosition() => new(GameRandom.Range(XOffsetMin, XOffsetMax), 0);
}
