using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ItemHandoverTests : TeddyTestBase
{
    [Fact]
    public void Second_finger_does_not_take_away_an_item_that_the_first_one_has_handed_over()
    {
        var anna = AddHolder("Anna", 2);
        var other = TestTeddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);

        var finger = Drag(2);
        var secondFinger = play.Touch(PixelAt(-3)).MoveTo(PixelAt(2), seconds: 0).Wait(2 * Time.FrameSeconds);
        finger.Lift().Wait(.1f);
        secondFinger.MoveTo(PixelAt(-3), seconds: 0).Wait(.1f);

        Assert.Same(anna.ItemHoldParent, teddy.Transform.Parent);
        Assert.EndsWith("Anna takes, end", TakeEvents());
    }

    [Fact]
    public void Two_fingers_that_are_lifted_at_once_do_not_fill_the_same_hands()
    {
        var anna = AddHolder("Anna", 2);
        var other = TestTeddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);

        var finger = Drag(2);
        var secondFinger = play.Touch(PixelAt(-3)).MoveTo(PixelAt(2), seconds: 0).Wait(2 * Time.FrameSeconds);
        Pointers.Release(finger.PointerId);
        secondFinger.Lift();

        Assert.Same(teddy.Transform, Assert.Single(anna.ItemHoldParent!.Children));
    }
}
