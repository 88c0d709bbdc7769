using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class HandSnappingTests : TeddyTestBase
{
    [Fact]
    public void Free_hands_take_precedence_over_pegs()
    {
        var peg = AddPeg("peg", 2, y: -.5f);
        AddHolder("Anna", 2.3f);
        var ben = AddHolder("Ben", 3);

        var finger = Drag(2, 3);
        Assert.Equal("begin, Anna reaches, Anna touches, Ben reaches, Ben touches, Anna leaves", teddy.TakeEvents());
        Assert.Null(peg.AttachedItem);
        // The grip of the teddy bear is in the hands of the figure.
        Assert.True(Vector3.Distance(teddy.HoldInHandsRef.Position, ben.ItemHoldParent!.Position) < 1e-4f);
        Assert.True(Angle.Between(teddy.HoldInHandsRef.Rotation, ben.ItemHoldParent.Rotation) < .1f);

        finger.Lift();
        Assert.Equal("Ben takes, end", teddy.TakeEvents());
    }

    [Fact]
    public void Full_hands_accept_no_further_item()
    {
        FakeItemHolder anna = AddHolder("Anna", 2.3f);
        FakeItemHolder ben = AddHolder("Ben", 3);
        Drag(3).Lift();
        Assert.EndsWith("Ben takes, end", teddy.TakeEvents());

        var other = TestTeddy.CreateTeddy();
        other.Item.AddSnapToCharacters([ben, anna]);
        play.Wait(Time.FrameSeconds);
        var finger = Drag(3);
        Assert.Equal("", teddy.TakeEvents());

        finger.MoveTo(PixelAt(2.3f), seconds: 0).Wait(.1f).MoveTo(PixelAt(5), seconds: 0).Wait(.1f).Lift();
        Assert.Equal("Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Distance_to_hands_is_measured_from_the_middle_of_the_item()
    {
        teddy.Item.applyDragOffset = true;
        AddHolder("Anna", 3);
        play.Touch(PixelAt(.45f)).MoveTo(PixelAt(3.7f), seconds: 0).Wait(2 * Time.FrameSeconds).MoveTo(PixelAt(2.6f), seconds: 0)
            .Wait(2 * Time.FrameSeconds);
        Assert.Equal("begin, Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Holder_releases_an_item_that_is_dragged_out_of_its_hands()
    {
        var anna = AddHolder("Anna", 2);
        teddy.Transform.Parent = anna.ItemHoldParent;
        Drag(5);
        Assert.Equal("begin, Anna leaves", teddy.TakeEvents());
    }
}
