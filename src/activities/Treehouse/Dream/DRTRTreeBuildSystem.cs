namespace Mobbi.Treehouse;

/// <summary>Procedural generator for background trees, built from random blocks in a random layout.</summary>
public sealed class DRTRTreeBuildSystem : Component
{
    /// <summary>Prefabs for the bottom level of the tree.</summary>
    public List<SceneObject> groundBlocks = [];

    /// <summary>Prefabs for the levels between the bottom and the top of the tree.</summary>
    public List<SceneObject> middleBlocks = [];

    /// <summary>Prefabs for the top level of the tree.</summary>
    public List<SceneObject> topBlocks = [];

    public (int Columns, int Levels) treeSize = (3, 5);

    /// <summary>Horizontal (X) and vertical (Y) spacing of the tree's blocks, in units.</summary>
    public Vector2 distance = Vector2.One;

    readonly List<SceneObject> blocks = [];

    public void GenerateTree()
    {
        Clear();
        var cells = new DRTRTreeMap(treeSize.Columns, treeSize.Levels).CreateNewMap();
        int firstColumn = cells[0].X;
        foreach (var (column, level) in cells)
        {
            var block = GameRandom.Pick(GetPrefabs(level)).Copy(Transform, isActive: true);
            block.Transform.LocalPosition = new(distance.X * (column - firstColumn), distance.Y * level, 0);
            blocks.Add(block);
        }
    }

    List<SceneObject> GetPrefabs(int level)
    {
        if (level == 0) return groundBlocks;
        return level == treeSize.Levels - 1 ? topBlocks : middleBlocks;
    }

    public void Clear()
    {
        foreach (var block in blocks) block.Destroy();
        blocks.Clear();
    }
}
