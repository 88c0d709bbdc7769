using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ComplexCharacterTests : ShopkeeperFixture
{
    Vector3 CurrentExpression => keeper.faceExpressionTracker!.LocalPosition;

    [Fact]
    public void Character_takes_an_item_off_its_peg()
    {
        var cup = CreateCup();
        var shelf = TestCharacters.CreatePeg<BaseSnapPeg>("Shelf", 2);
        shelf.Attach(cup);

        keeper.AssignItem(cup);

        Assert.Null(shelf.AttachedItem);
        Assert.Null(cup.SnapHole!.AttachedPeg);
    }

    [Fact]
    public void Character_holds_an_item_by_its_grip()
    {
        var cup = CreateCup();

        keeper.AssignItem(cup);

        Assert.True(keeper.animator!.GetBool("isHoldingItem"));
        Assert.Equal(0, Vector3.Distance(keeper.ItemHoldParent!.Position, cup.HoldInHandsRef.Position), 1e-4f);
        Assert.Equal(0, Angle.Between(keeper.ItemHoldParent.Rotation, cup.HoldInHandsRef.Rotation), .01f);
    }

    [Fact]
    public void Released_item_has_no_parent()
    {
        var cup = CreateCup();
        keeper.AssignItem(cup);

        keeper.ReleaseItem();

        Assert.Null(cup.Transform.Parent);
        Assert.False(keeper.animator!.GetBool("isHoldingItem"));
    }

    [Fact]
    public void Release_with_empty_hands_does_nothing()
    {
        keeper.AssignItem(CreateCup());
        keeper.ReleaseItem();

        keeper.ReleaseItem();
        Assert.False(keeper.animator!.GetBool("isHoldingItem"));
    }

    [Fact]
    public void Expression_lasts_until_its_time_is_over_or_another_one_replaces_it()
    {
        keeper.SetExpression(duration: 1, HumanExpression.Sad);
        play.Wait(.9f);
        keeper.SetExpression(duration: 1, HumanExpression.Happy);
        play.Wait(.9f);
        Assert.Equal(HumanExpression.Happy, CurrentExpression);

        play.Wait(.2f);
        keeper.faceExpressionTracker!.LocalPosition = HumanExpression.Smiling;
        play.Wait(.1f);
        Assert.Equal(HumanExpression.Smiling, CurrentExpression);
    }

    static Cup CreateCup()
    {
        var cup = new SceneObject(name: "Cup").Add<Cup>();
        cup.HoldInHandsRef = cup.Object.AddChild("Grip", new(.2f, .1f, 0), new(0, 90, 0)).Transform;
        cup.SnapHole = cup.Object.AddChild("Hole").Add<BaseSnapHole>();
        return cup;
    }

    sealed class Cup : Component, IHoldable, ISnappable
    {
        Transform IHoldable.Transform { get => Transform; set { } }

        public Transform HoldInHandsRef { get; set; } = null!;

        public Transform transform => Transform;

        public BaseSnapHole? SnapHole { get; set; }
    }
}
