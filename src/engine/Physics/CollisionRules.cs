namespace Toybox;

/// <summary>Decides which colliders can collide, by their layers, their worlds and <see cref="Collider.Ignore"/>.</summary>
static class CollisionRules
{
    const int LayerCount = 32;

    // Collision matrix: for each layer, a mask of the layers with which it does not collide.
    static readonly uint[] ignoredLayers = new uint[LayerCount];

    public static bool CanCollide(ColliderShape shape, ColliderShape other)
    {
        var (a, b) = (shape.Collider, other.Collider);
        bool areLayersIgnored = (ignoredLayers[a.Object.Layer] & 1u << b.Object.Layer) != 0;
        return !areLayersIgnored && a.Object.Scene.SharesWorldWith(b.Object.Scene) && !a.Ignores(b);
    }

    /// <inheritdoc cref="Physics.IgnoreLayers"/>
    public static void IgnoreLayers(int layer, int other, bool ignore)
    {
        SetBit(ref ignoredLayers[layer], other, ignore);
        SetBit(ref ignoredLayers[other], layer, ignore);
    }

    public static void Reset() => Array.Clear(ignoredLayers);

    static void SetBit(ref uint mask, int index, bool value) => mask = value ? mask | 1u << index : mask & ~(1u << index);
}
