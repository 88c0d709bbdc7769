namespace Mobbi.FeelingGood;

/// <summary>Signpost with the face that the player has to build. Tapping it repeats the sound of the face's feeling.</summary>
public sealed class SignpostExpressionsController : AbstractTappable
{
    const float LeanDegrees = 7;
    const float NodSeconds = .6f;

    /// <summary>Number of swings back and forth when the signpost nods.</summary>
    const int SwingCount = 3;

    public SpriteRenderer expressionSpriteFrame = null!;

    /// <summary>Textures of the faces on the signpost, in the order of <see cref="Feeling.All"/>.</summary>
    public List<Texture> spriteList = [];

    /// <summary>Sound names of the feelings, in the order of <see cref="Feeling.All"/>.</summary>
    public List<string> expressionSound = [];

    /// <summary>Index of the signpost's current face in <see cref="Feeling.All"/>, or -1 before the first face.</summary>
    public int currentIndex = -1;

    Coroutine? nodding;

    public event Action<Texture>? OnTextureExpressionSelected;

    /// <summary>Raised by <see cref="GetCurrentIndex"/>, with the index of the signpost's current face.</summary>
    public event Action<int>? OnGetCurrentIndex;

    protected override void OnStarted() => GetRandomNewface();

    /// <summary>Shows a new face on the signpost when the E key is pressed, as a shortcut for testing.</summary>
    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.E)) GetRandomNewface();
    }

    /// <summary>Shows a new random face on the signpost, and plays its sound.</summary>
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

    /// <summary>Updates the signpost's picture to the current face.</summary>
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
