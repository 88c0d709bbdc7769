namespace Mobbi;

/// <summary>Menu button that dispenses bricks of alternating shapes. Shows the next brick.</summary>
public class AlternatingPrefabBrickUIElement : BrickUIElement
{
    /// <summary>Prefabs of the bricks that the menu button dispenses in turn.</summary>
    public SceneObject[] alternatingPrefabs = [];

    /// <summary>
    /// Textures for the bricks, in the same order as their prefabs. If empty, the bricks keep the textures of their prefabs.
    /// </summary>
    public Texture[] alternatingTextures = [];

    /// <summary>Button images of the bricks, in the same order as their prefabs.</summary>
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
