namespace Toybox;

/// <summary>
/// Queue of flat and transparent objects, in drawing order: by sorting layer, then by sorting order, then from back to front.
/// </summary>
sealed class TransparentQueue
{
    // Number of sorting orders within each sorting layer.
    const int RanksPerLayer = 65536;

    readonly List<TransparentDraw> draws = [];

    /// <summary>Number of entries in the queue.</summary>
    public int Count => draws.Count;

    /// <summary>Returns the entry at the given index in drawing order.</summary>
    public TransparentDraw this[int index] => draws[index];

    /// <summary>Removes all entries.</summary>
    public void Clear() => draws.Clear();

    /// <summary>Sorts the entries by sorting layer, sorting order and depth.</summary>
    public void Sort() => draws.Sort();

    /// <summary>Adds a flat renderer.</summary>
    public void Add(FlatRenderer renderer, float depth) =>
        draws.Add(new(RankOf(renderer), depth, Count) { Renderer = renderer });

    /// <summary>Adds all instances of a transparent mesh.</summary>
    /// <param name="renderer">Renderer that defines the sorting layer and the sorting order.</param>
    public void Add(Renderer renderer, float depth, DrawList.InstanceBatch meshes, ShaderVariant variant) =>
        draws.Add(new(RankOf(renderer), depth, Count) { Meshes = meshes, Variant = variant });

    /// <summary>Adds all disabled sprites from a list, to warm up their shaders before they appear.</summary>
    public void AddDisabled(IReadOnlyList<SpriteRenderer> sprites)
    {
        for (int i = 0; i < sprites.Count; i++)
            if (sprites[i] is { IsAlive: true, IsActiveAndEnabled: false } sprite) Add(sprite, depth: 0);
    }

    /// <summary>Adds all user interfaces of a camera, and sorts the queue again.</summary>
    public void AddUiRoots(in ViewFrustum view)
    {
        int previousCount = Count;
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.Camera != view.Camera) continue;
            float depth = view.DepthOf(root.Transform.Position);
            draws.Add(new(root.SortingOrder, depth, Count) { Root = root });
        }
        if (Count > previousCount) Sort();
    }

    static int RankOf(Renderer renderer) => SortingLayers.RankOf(renderer.SortingLayer) * RanksPerLayer + renderer.SortingOrder;
}
