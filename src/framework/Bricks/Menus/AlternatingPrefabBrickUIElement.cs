namespace Mobbi;

/// <summary>Hands out several kinds of bricks in turn, and always shows the next one.</summary>
public class AlternatingPrefabBrickUIElement : BrickUIElement
{
    /// <summary>Sleeping bricks, each copied in its turn.</summary>
    public SceneObject[] alternatingPrefabs = [];

    /// <summary>What is printed on them; without any they keep their own looks.</summary>
    public Texture[] alternatingTextures = [];

    /// <summary>What the button shows for each.</summary>
    public Texture[] alternatingSprites = [];

    public UiImage buttonImage = null!;

    int prefabPointer;

    protected override KiroBrick CreateBrick()
    {
        var brick = alternatingPrefabs[prefabPointer].Copy(isActive: true).Require<KiroBrick>();
        if (alternatingTextures.Length > 0) brick.SetTexture(alternatingTextures[prefabPointer % alternatingTextures.Length]);
        prefabPointer = (prefabPointer + 1) % alternatingSprites.Length;
        buttonImage.Texture = alternatingSprites[prefabPointer];
        return brick;
    }
}
