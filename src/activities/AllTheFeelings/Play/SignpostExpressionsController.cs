namespace Mobbi.FeelingGood;

/// <summary>Signpost with a picture of the face that the player has to build. A tap repeats the sound of the face's feeling.</summary>
public sealed class SignpostExpressionsController : AbstractTappable
{
    const float LeanDegrees = 7;
    const float NodSeconds = .6f;

    /// <summary>Number of times that the signpost swings back and forth during a nod.</summary>
    const int SwingCount = 3;

    public SpriteRenderer expressionSpriteFrame = null!;

    /// <summary>Textures of the faces on the signpost, in the order of <see cref="Feeling.All"/>.</summary>
    public List<Texture> spriteList = [];

    /// <summary>Sound names of the feelings on the signpost, in the order of <see cref="Feeling.All"/>.</summary>
    public List<string> expressionSound = [];

    /// <summary>Index of the signpost's current face in <see cref="Feeling.All"/>, or -1 before the first face has been selected.</summary>
    public int currentIndex = -1;

    Coroutine? nodding;

    public event Action<Texture>? OnTextureExpressionSelected;

    /// <summary>Raised when another component requests the index of the signpost's current face. The argument is the index.</summary>
    public event Action<int>? OnGetCurrentIndex;

    protected override void OnStarted() => GetRandomNewface();

    /// <summary>Selects a new face for the signpost when the E key is pressed, as a shortcut for testing.</summary>
    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.E)) GetRandomNewface();
    }

    /// <summary>Selects a new random face, shows it on the signpost and plays its sound.</summary>
    public void GetRandomNewface()
    {
        SelectAnotherFace();
        if (currentIndex < 0) return;
        OnTextureExpressionSelected?.Invoke(spriteList[currentIndex]);
        GenerateNewExpression();
        Sound.PlayIfIdle(expressionSound[currentIndex]);
    }

    void SelectAnotherFace()
    {
        int previous = currentIndex;
        // Repeats the selection until the face is a new one, unless there is only one face.
        do currentIndex = GetNewRandomIndex();
        while (currentIndex == previous && spriteList.Count > 1);
    }

    public int GetNewRandomIndex()
    {
        if (spriteList.Count > 0) return GameRandom.Range(0, spriteList.Count);
        ColorLog.Error("No textures in the list!");
        return -1;
    }

    /// <summary>Shows the picture of the current face on the signpost.</summary>
    public void GenerateNewExpression()
    {
        if (currentIndex >= 0) expressionSpriteFrame.Texture = GetExpressionTextureByIndex(currentIndex);
    }

    public Texture? GetExpressionTextureByIndex(int index)
    {
        if (index >= 0 && index < spriteList.Count) return spriteList[index];
        ColorLog.Error("Invalid index!");
        return null;
    }

    public int GetCurrentIndex()
    {
        OnGetCurrentIndex?.Invoke(currentIndex);
        return currentIndex;
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(expressionSound[currentIndex], Transform);
        AnimateNod();
    }

    public void AnimateNod() => Over(ref nodding, NodSeconds, progress =>
    {
        float angle = LeanDegrees * (1 - progress) * MathF.Sin(progress * SwingCount * MathF.Tau);
        Transform.LocalEulerAngles = Transform.LocalEulerAngles with { Z = angle };
    });
}
