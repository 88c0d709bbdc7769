namespace Mobbi.PlayHouse;

/// <summary>Flat confetti that falls from its object until the game closes.</summary>
sealed class ConfettiSpawn : Component
{
    /// <summary>In units of the canvas.⧉3</summary>
    const float XOffsetMin = -1000;
    const float XOffsetMax = 1000;
    const float ScreenBottomPoint = -900;

    public Texture[] confettiVariants = [];
    public Colour[] confettiColors = [];
    public UiImage[] confetti = [];

    public void ToggleConfetti() => confetti.Hide();

    public void StartSpawn()
    {
        foreach (var piece in confetti)
        {
            piece.Object.IsActive = true;
            piece.Texture = Chance.Pick(confettiVariants);
            piece.Colour = Chance.Pick(confettiColors);
            Run(ConfettiFalling(piece.Rect));
        }
    }

    static IEnumerator<Wait> ConfettiFalling(UiRect piece)
    {
        static Vector2 AnywhereAtTheTop() => new(Chance.Range(XOffsetMin, XOffsetMax), 0);
        float dropSpeed = Chance.Range(100, 300f);
        float spinSpeed = Chance.Range(200, 500f);
        piece.AnchoredPosition = AnywhereAtTheTop();
        piece.Resize(Chance.Range(.5f, 1));
        yield return Wait.Seconds(Chance.Range(0, 2f));
        while (true)
        {
            var position = piece.AnchoredPosition;
            piece.AnchoredPosition = position.Y <= ScreenBottomPoint ? AnywhereAtTheTop() : position.Add(y: -dropSpeed * Time.Delta);
            piece.Transform.Rotate(z: spinSpeed * Time.Delta);
            yield return Wait.Frame;
        }
    }
}
