using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AlternativePegTests : BlueprintFixture
{
    [Fact]
    public void Brick_with_an_alternative_hole_snaps_only_to_the_alternative_peg() => AssertSnapsAt<AlternativeSnapHolePlasticBrick>(2);

    [Fact]
    public void Brick_with_an_alternative_hole_and_peg_snaps_only_to_the_alternative_peg() =>
        AssertSnapsAt<AlternativeSnapHoleAndPegPlasticBrick>(2);

    [Fact]
    public void Normal_brick_snaps_only_to_the_normal_peg() => AssertSnapsAt<KiroPlasticBrick>(1);

    /// <summary>
    /// Asserts the height at which a brick of the given type snaps onto another brick, which has its normal peg at a height of 1 and an
    /// alternative peg at a height of 2.
    /// </summary>
    void AssertSnapsAt<TBrick>(float expectedHeight) where TBrick : KiroBrick, new()
    {
        var model = new SceneObject(name: "Other").Add<BuildBlueprint>().Transform;
        var lowBrick = BrickTestScene.AddBrick<AlternativeSnapPegPlasticBrick>("Low", 0, 0, parent: model, configure: brick =>
            brick.alternatePegs = [brick.Object.AddChild("Second peg", new(0, 2, 0)).Transform]);
        var brick = BrickTestScene.AddBrick<TBrick>("Brick", 4, 0, parent: model);

        yard.Wait(Time.FrameSeconds);
        yard.BrickYard.Building.AnchorBrick(lowBrick);
        Assert.Equal(expectedHeight, brick.GetSnappingPegAndHolePair(new(0, 1.5f, 0))?.SnapPosition.Y);
    }
}
