namespace Mobbi.Treehouse;

/// <summary>Grows a tree out of blocks, each time another one.</summary>
public sealed class DRTRTreeBuildSystem : Component
{
    /// <summary>For the lowest level, for the highest, and for all between.⧉3</summary>
    public List<SceneObject> groundBlocks = [];
    public List<SceneObject> middleBlocks = [];
    public List<SceneObject> topBlocks = [];

    public (int Columns, int Levels) treeSize = (3, 5);

    /// <summary>From one block to the next, in units.</summary>
    public Vector2 distance = Vector2.One;

    readonly List<SceneObject> blocks = [];

    public void GenerateTree()
    {
        Clear();
        var parts = new DRTRTreeMap(treeSize.Columns, treeSize.Levels).CreateNewMap();
        foreach (var (x, y) in parts)
        {
            var templates = y == 0 ? groundBlocks : y == treeSize.Levels - 1 ? topBlocks : middleBlocks;
            var block = Chance.Pick(templates).Copy(Transform, isActive: true);
            block.Transform.LocalPosition = new(distance.X * (x - parts[0].X), distance.Y * y, 0);
            blocks.Add(block);
        }
    }

    public void Clear()
    {
        foreach (var block in blocks) block.Destroy();
        blocks.Clear();
    }
}
