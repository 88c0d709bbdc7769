using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for <see cref="Scene.ToyScale"/>. They compare two sub-scenes with the same block, at a toy scale of 1 and of 0.5.
/// </summary>
public sealed class ToyScaleTests : BookTestBase
{
    readonly Page fullScale;
    readonly Page halfScale;

    public ToyScaleTests() => (fullScale, halfScale) = (first, second);

    [Fact]
    public void Image_does_not_depend_on_the_toy_scale() =>
        Assert.Equal(GetCornerInView(fullScale), GetCornerInView(halfScale), 1e-4f);

    [Fact]
    public void Focus_range_is_scaled() =>
        Assert.Equal(fullScale.MainCamera!.FocusRange.X / 2, halfScale.MainCamera!.FocusRange.X, 1e-3f);

    [Fact]
    public void Copied_toy_keeps_its_local_scale_whatever_its_parent() =>
        AssertKeepsLocalScale(halfScale.Block.Object.Copy(), expectedWidth: 1);

    [Fact]
    public void Added_toy_keeps_its_local_scale_whatever_its_parent() =>
        AssertKeepsLocalScale(halfScale.Add(new BlockPrefab(Sizing.Grid)), expectedWidth: 2);

    void AssertKeepsLocalScale(SceneObject toy, float expectedWidth)
    {
        var block = halfScale.Block.Transform;
        foreach (var (parent, keepsWorld) in new[] { (block, true), (null, false), (block, false), (null, true) })
        {
            toy.Transform.SetParent(parent, keepsWorld);
            Assert.Equal(Vector3.One, toy.Transform.LocalScale);
            var bounds = toy.Require<Collider>().Bounds;
            Assert.Equal(expectedWidth, bounds.Max.X - bounds.Min.X);
        }
    }

    // Returns the horizontal position of the block's right corner on the screen.
    static float GetCornerInView(Page page) =>
        page.MainCamera!.ToViewport(page.Block.Transform.PointToWorld(new(1, 1, -1))).X;
}
