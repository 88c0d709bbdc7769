namespace Mobbi;

/// <summary>Menu button that dispenses bricks of several shapes in turn. The button shows the next brick.</summary>
public class AlternatingPrefabBrickUIElement : BrickUIElement
{
    /// <summary>Inactive templates of the bricks that the menu button dispenses in turn.</summary>
    public SceneObject[] alternatingPrefabs = [];

    /// <summary>Textures that are printed on the bricks. If empty, the bricks keep the textures of their templates.</summary>
    public Texture[] alternatingTextures = [];

    /// <summary>Images that the menu button shows, one for each brick template.</summary>
    public Texture[] alternatingSprites = [];

    public UiImage buttonImage = null!;

    int prefabIndex;

    protected override KiroBrick CreateBrick()
    {
        var brick = alternatingPrefabs[prefabIndex].Copy(isActive: true).Require<KiroBrick>();
        if (alternatingTextures.Length > 0) brick.SetTexture(alternatingTextures[prefabIndex % alternatingTextures.Length]);
        prefabIndex = (prefabIndex + 1) % alternatingSprites.Length;
        buttonImage.Texture = alternatingSprites[prefabIndex];
        return brick;
    }
}
