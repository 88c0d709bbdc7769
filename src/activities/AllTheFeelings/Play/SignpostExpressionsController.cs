namespace Mobbi.FeelingGood;

/// <summary>The signpost, which shows the face that the player has to find. A tap plays the sound of its feeling again.</summary>
public sealed class SignpostExpressionsController : AbstractTappable
{
    const float LeanDegrees = 7;
    const float NodSeconds = .6f;

    public SpriteRenderer expressionSpriteFrame = null!;

    /// <summary>Pictures of the faces, in the order of <see cref="Feeling.All"/>.</summary>
    public List<Texture> spriteList = [];

    /// <summary>Names of the sounds of the feelings, in the same order as <see cref="spriteList"/>.</summary>
    public List<string> expressionSound = [];

    /// <summary>Index of the current face, or -1 before the first one has been chosen.</summary>
    public int currentIndex = -1;

    Coroutine? nodding;

    public event Action<Texture>? OnTextureExpressionSelected;

    /// <summary>Raised when another component asks for the index of the current face.</summary>
    public event Action<int>? OnGetCurrentIndex;

    /// <summary>Chooses a new random face, shows it and plays its sound.</summary>
    public void GetRandomNewface()
    {
        int previous = currentIndex;
        // A single face is chosen again.
        do currentIndex = GetNewRandomIndex();
        while (currentIndex == previous && spriteList.Count > 1);
        if (currentIndex < 0) return;
        OnTextureExpressionSelected?.Invoke(spriteList[currentIndex]);
        GenerateNewExpression();
        Sound.PlayIfIdle(expressionSound[currentIndex]);
    }

    /// <summary>Shows the current face.</summary>
    public void GenerateNewExpression()
    {
        if (currentIndex >= 0) expressionSpriteFrame.Texture = GetExpressionTextureByIndex(currentIndex);
    }

    public int GetNewRandomIndex()
    {
        if (spriteList.Count > 0) return Chance.Range(0, spriteList.Count);
        ColorLog.Error("No textures in the list!");
        return -1;
    }

    public int GetCurrentIndex()
    {
        OnGetCurrentIndex?.Invoke(currentIndex);
        return currentIndex;
    }

    public Texture? GetExpressionTextureByIndex(int index)
    {
        if (index >= 0 && index < spriteList.Count) return spriteList[index];
        ColorLog.Error("Invalid index!");
        return null;
    }

    public void Nod() => Over(ref nodding, NodSeconds, progress =>
    {
        float angle = LeanDegrees * (1 - progress) * MathF.Sin(progress * 3 * MathF.Tau);
        Transform.LocalAngles = Transform.LocalAngles with { Z = angle };
    });

    protected override void OnStarted() => GetRandomNewface();

    /// <summary>Chooses a new face when the E key is pressed, to try out the faces.</summary>
    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.E)) GetRandomNewface();
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(expressionSound[currentIndex], Transform);
        Nod();
    }
}
