namespace Mobbi.FeelingGood;

/// <summary>Shows the face that is to be built. A tap lets it be heard again.</summary>
public sealed class SignpostExpressionsController : AbstractTappable
{
    const float LeanDegrees = 7;

    public SpriteRenderer expressionSpriteFrame = null!;

    /// <summary>A face's index is its feeling's.</summary>
    public List<Texture> spriteList = [];

    /// <summary>How each feeling sounds.</summary>
    public List<string> expressionSound = [];

    public int currentIndex = -1;

    Coroutine? nodding;

    public event Action<Texture>? OnTextureExpressionSelected;

    /// <summary>Somebody has asked which face it shows.</summary>
    public event Action<int>? OnGetCurrentIndex;

    /// <summary>Chooses another face than the one before, shows it and lets it be heard.</summary>
    public void GetRandomNewface()
    {
        int last = currentIndex;
        // One face alone has no other.
        do currentIndex = GetNewRandomIndex();
        while (currentIndex == last && spriteList.Count > 1);
        if (currentIndex < 0) return;
        OnTextureExpressionSelected?.Invoke(spriteList[currentIndex]);
        GenerateNewExpression();
        Sound.PlayIfIdle(expressionSound[currentIndex]);
    }

    /// <summary>Draws the face of now.</summary>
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

    public void Nod() => Over(ref nodding, .6f, progress =>
        Transform.LocalAngles = Transform.LocalAngles with { Z = LeanDegrees * (1 - progress) * MathF.Sin(progress * 3 * MathF.Tau) });

    protected override void OnStarted() => GetRandomNewface();

    /// <summary>For whoever tries out the faces at a keyboard.</summary>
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
