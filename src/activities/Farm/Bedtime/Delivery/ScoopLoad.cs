namespace Mobbi.Farm;

/// <summary>Heap of bricks in the tractor's scoop, with a miniature copy of each brick still to be unloaded.</summary>
public sealed class ScoopLoad : Component
{
    // Maximum size of a brick's copy in the heap, in units. Larger bricks are scaled down to it.
    const float MaxCopySize = 2;

    // Position of each brick's copy in the heap, and its tilt in degrees, from the bottom to the top.
    static readonly (Vector3 Position, float Tilt)[] pileLayout =
    [
        (new(0, .5f, -.45f), 8),
        (new(-.1f, .75f, .45f), -14),
        (new(.25f, 1.15f, 0), 22),
        (new(-.3f, 1.3f, -.4f), -25),
        (new(.3f, 1.55f, .4f), 12),
        (new(-.1f, 1.9f, 0), -8),
        (new(.4f, 2.1f, -.3f), 30),
        (new(-.2f, 2.4f, .2f), -18),
    ];

    readonly Stack<SceneObject> copies = [];

    /// <summary>Replaces the heap of bricks in the scoop.</summary>
    /// <param name="bricks">Bricks in unloading order.</param>
    public void SetBricks(IEnumerable<BrickModel.Part> bricks)
    {
        while (copies.Count > 0) RemoveTopmost();
        foreach (var (brick, (position, tilt)) in bricks.Reverse().Zip(pileLayout))
        {
            var bounds = brick.Shape.Model[DetailLevel.Far].Bounds;
            var size = bounds.Max - bounds.Min;
            float scale = MathF.Min(MaxCopySize / MathF.Max(size.X, size.Y), .85f);
            var copy = Object.AddChild("Load", position, new(0, 0, tilt), scale: scale);
            var renderer = copy.AddChild(brick.Shape.Name, -bounds.Centre).Add<ModelRenderer>();
            renderer.Model = brick.Shape.Model;
            renderer.Colour = brick.Colour;
            copies.Push(copy);
        }
    }

    public void RemoveTopmost()
    {
        if (copies.TryPop(out var copy)) copy.Destroy();
    }
}
